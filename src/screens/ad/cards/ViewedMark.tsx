import { useTranslation } from 'react-i18next';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Check from '@/img/check.svg';
import { TextWrapper } from '@/ui/text/TextWrapper';

export type ViewedMarkProps = {
  /** Of the circle behind the white check mark; without it, the check mark itself is green. */
  circleColor?: ColorValue;
  fontSize: number;
  style?: StyleProp<ViewStyle>;
};

/** Shows that the person has opened the ad before. */
export function ViewedMark({ circleColor, fontSize, style }: ViewedMarkProps) {
  const { t } = useTranslation();

  return (
    <View style={[styles.row, style]}>
      <View style={[styles.circle, { backgroundColor: circleColor }]}>
        <Check width={16} height={16} color={circleColor ? '#fff' : '#16D663'} />
      </View>
      <TextWrapper color="green" style={{ fontSize, fontWeight: '500' }}>
        {t('ad_viewed')}
      </TextWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  circle: { width: 14, height: 14, borderRadius: 7, alignItems: 'center', justifyContent: 'center' },
});
