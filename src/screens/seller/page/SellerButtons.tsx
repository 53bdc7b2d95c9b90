/*
 * Offers a menu button and a save button for a seller, and cuts the seller's data down to the
 * fields that are handed over for saving. The caller picks one colour for both, to suit its bar.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { useTranslation } from 'react-i18next';
import type { SellerData } from '@/api/endpoints/UserInfoPageData';
import { NavigationIconButton } from '@/frames/header/NavigationIconButton';
import { NavigationSaveItemButton } from '@/screens/ad/view/NavigationSaveItemButton';

/**
 * Both pages draw these buttons only for a seller with an id who isn't the signed-in user.
 */
type SellerButtonsProps = { user: SellerData; tintColor: ColorValue; renderKebabActions: () => void };

/** Leaves out the long texts, and `status`, which means something else in the saved list. */
const toSavedUser = ({ id, name, avatar, avatar_type, rating, num_ads, account_type, ...user }: SellerData) => ({
  ...{ id, name, avatar, avatar_type, rating, num_ads, account_type },
  isVerified: !!user.isVerified,
  verification_status: user.verification_status,
});

/** The buttons in the bar of another person's page. */
export function SellerButtons({ user, tintColor, renderKebabActions }: SellerButtonsProps) {
  const { t } = useTranslation();

  // The saved item is a new object at each render, so its identity says nothing about whether the
  // seller changed.
  return (
    <View style={styles.row}>
      <NavigationIconButton
        type="kebab"
        accessibilityLabel={t('contact_info')}
        tintColor={tintColor}
        onPress={renderKebabActions}
      />
      <NavigationSaveItemButton type="user" item={toSavedUser(user)} tintColor={tintColor} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 10 } });
