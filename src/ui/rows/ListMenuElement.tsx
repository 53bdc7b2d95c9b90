import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CAction } from '../buttons/CAction';
import { KSvg } from '../images/KSvg';
import { KText } from '../text/KText';
import { MenuIconComponent } from './MenuIconComponent';
import { RightArrow } from '../icons/RightArrow';
import type { Theme } from '../theme/theme';
import { useAppTheme } from '../theme/useAppTheme';
import { useStyles } from '../theme/useStyles';

type ListMenuElementProps = {
  /** If it starts with a space, the row is indented: that is how the server marks rows that belong to the one above. */
  title: string;
  subtitle?: string;
  svgUri?: string | null;
  img?: string | null;
  noArrow?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
};

/** A row of a category menu. */
export function ListMenuElement({
  title,
  subtitle,
  svgUri,
  img,
  noArrow,
  containerStyle,
  onPress,
}: ListMenuElementProps) {
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);

  return (
    <CAction event="listMenu" onPress={onPress} style={[styles.container, containerStyle]}>
      <View style={[styles.row, title.startsWith(' ') && styles.inset]}>
        <View style={styles.content}>
          {svgUri ? (
            <View style={styles.drawing}>
              <KSvg uri={svgUri} width={24} height={24} />
            </View>
          ) : (
            <MenuIconComponent img={img} />
          )}
          <View style={styles.texts}>
            <KText type="p-md" style={styles.title}>
              {title.trim()}
            </KText>
            {!!subtitle && <KText style={styles.subtitle}>{subtitle}</KText>}
          </View>
        </View>
        {!noArrow && <RightArrow size="20" tintColor={colors.text200} />}
      </View>
    </CAction>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    container: { paddingVertical: 16 },
    row: { flexDirection: 'row', alignItems: 'center', marginLeft: 16, marginRight: 18 },
    inset: { marginLeft: 48 },
    content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
    drawing: {
      width: 32,
      height: 32,
      borderRadius: 4,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.bgSecondary,
    },
    texts: { flex: 1, gap: 2 },
    title: { color: colors.text100 },
    subtitle: { fontSize: 12, fontFamily: 'Kelvo-Medium', color: colors.text400 },
  });
