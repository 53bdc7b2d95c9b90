import { StyleSheet, View } from 'react-native';
import { CAction } from '../buttons/CAction';
import { TextWrapper } from '../text/TextWrapper';
import { useAppTheme } from '../theme/useAppTheme';

type YellowBoxElementProps = {
  title?: string;
  message: string;
  buttonText?: string;
  /** Without it there is no link. */
  onPress?: () => void;
};

/** A notice that stands out from the page. */
export function YellowBoxElement({ title, message, buttonText, onPress }: YellowBoxElementProps) {
  const { colors } = useAppTheme();

  return (
    <View style={[styles.box, { backgroundColor: colors.bgTop }]}>
      {!!title && (
        <TextWrapper color="info" style={styles.title}>
          {title}
        </TextWrapper>
      )}
      <TextWrapper color="info" style={styles.message}>
        {message}
      </TextWrapper>
      {onPress && (
        <CAction event="ActionRow" onPress={onPress} style={styles.link}>
          <TextWrapper color="action" style={styles.linkText}>
            {buttonText}
          </TextWrapper>
        </CAction>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginVertical: 10, marginHorizontal: 16, padding: 16, borderRadius: 16 },
  title: { fontSize: 16, fontWeight: '800', textAlign: 'center', marginBottom: 12 },
  message: { fontSize: 16, textAlign: 'center' },
  link: { marginTop: 10, marginBottom: 4 },
  linkText: { fontSize: 17, textAlign: 'center' },
});
