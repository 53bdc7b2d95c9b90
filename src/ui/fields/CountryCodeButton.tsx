/*
 * Lays a pressable flag, chevron and code over the left end of a phone field. The button is
 * positioned absolutely and so takes no room in the layout around it. That is why it measures
 * itself and hands its width to the caller, which can then keep the typed number clear of it.
 */
import { Platform, StyleSheet, Text, View } from 'react-native';
import type { CountryOption } from '@/common/CountryOption';
import { DropDownChevronIcon } from '../icons/DropDownChevronIcon';
import { KButton } from '../buttons/KButton';
import { KText } from '../text/KText';
import { useAppTheme } from '../theme/useAppTheme';

type CountryCodeButtonProps = {
  /**
   * While it is missing, the button is disabled, has no label and shows only the chevron.
   */
  country?: CountryOption;
  onPress: () => void;
  /**
   * Called when the button is first laid out and whenever its size changes, for example when a
   * longer code widens it.
   */
  onWidthChange: (width: number) => void;
};

/** The country code in front of a phone number. A press opens the list of countries. */
export function CountryCodeButton({ country, onPress, onWidthChange }: CountryCodeButtonProps) {
  const { colors } = useAppTheme();

  return (
    <View onLayout={({ nativeEvent }) => onWidthChange(nativeEvent.layout.width)} style={styles.place}>
      <KButton
        type="native"
        accessibilityLabel={country && `${country.name}, ${country.countryCode}`}
        isDisabled={!country}
        onPress={onPress}
      >
        <View style={styles.row}>
          <Text style={styles.flag}>{country?.flagIcon}</Text>
          <DropDownChevronIcon />
          <KText type="p-md" style={[styles.code, { color: colors.text100 }]}>
            {country?.countryCode}
          </KText>
        </View>
      </KButton>
    </View>
  );
}

const isIos = Platform.OS === 'ios';

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, top: 0, bottom: 0, justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', marginLeft: 4 },
  flag: { fontSize: isIos ? 24 : 18, marginRight: isIos ? 0 : 4 },
  code: { marginLeft: isIos ? 0 : 4 },
});
