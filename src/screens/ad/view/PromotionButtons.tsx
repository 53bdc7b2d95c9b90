/*
 * Offers three promotions for an ad in a row and marks those it already has. PromotionButtons maps
 * flags of the ad and texts of the server to one PromotionButton each, which decides by isBought
 * alone how it looks and whether it can be pressed. A press only reports the promotion's type;
 * what follows is up to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ItemViewData } from '@/api/endpoints/ItemViewData';
import { PromotionType } from '@/common/enums';
import { AddToTopIcon } from '@/screens/promotion/services/AddToTopIcon';
import { HomepageIcon } from '@/screens/promotion/services/HomepageIcon';
import { LabelIcon } from '@/screens/promotion/services/LabelIcon';
import { CAction } from '@/ui/buttons/CAction';
import { TextWrapper, type TextWrapperColor } from '@/ui/text/TextWrapper';
import { themeSection } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import Bought from './promotion_bought.svg';

type PromotionButtonsProps = {
  ad: ItemViewData;
  services: NonNullable<ItemViewData['services']>;
  /**
   * Called with the type of the pressed button, and never for a promotion that the ad already has.
   */
  onPress: (type: PromotionType) => void;
};

/** The paid promotions that the ad can get, and those that it already has. */
export function PromotionButtons({ ad, services, onPress }: PromotionButtonsProps) {
  const { dark } = useAppTheme();

  // The homepage button needs a picture, unless the ad is already featured. An ad with neither
  // gets two buttons, which the row centres.
  return (
    <View style={[styles.row, themeSection[Number(dark)]]}>
      <PromotionButton
        icon={<AddToTopIcon size="large" />}
        text={services.topText}
        isBought={ad.isTop}
        boughtColor="text"
        onPress={() => onPress(PromotionType.TOP)}
      />
      {(!!ad.isFeatured || !!ad.thumb) && (
        <PromotionButton
          icon={<HomepageIcon />}
          text={services.homeText}
          isBought={ad.isFeatured}
          onPress={() => onPress(PromotionType.HOMEPAGE)}
        />
      )}
      <PromotionButton
        icon={<LabelIcon />}
        text={services.labelText}
        isBought={ad.isUrgent}
        onPress={() => onPress(PromotionType.LABEL)}
      />
    </View>
  );
}

type PromotionButtonProps = {
  icon: ReactNode;
  text?: string;
  /**
   * May be a number: 0 counts as not bought, just like false or a missing value.
   */
  isBought?: boolean | number;
  /**
   * Applies only once the promotion is bought; before that the label has the normal text colour.
   */
  boughtColor?: TextWrapperColor;
  onPress: () => void;
};

/**
 * A bought promotion swaps its icon for the bought mark and loses its press handler, so it can't
 * be ordered again from here. For example, isBought 1 gives the mark and no handler, 0 the icon
 * and onPress.
 */
function PromotionButton({ icon, text, isBought, boughtColor = 'light', onPress }: PromotionButtonProps) {
  return (
    <CAction onPress={isBought ? undefined : onPress} style={styles.button}>
      {isBought ? <Bought /> : icon}
      <TextWrapper color={isBought ? boughtColor : 'text'} style={styles.label}>
        {text}
      </TextWrapper>
    </CAction>
  );
}

/**
 * Three buttons of 100 and the padding of 14 on both sides take 328. On a narrower screen
 * flexShrink lets the buttons give way instead of overflowing.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    marginVertical: 6,
    paddingVertical: 16,
    paddingHorizontal: 14,
    borderBottomWidth: 1,
  },
  button: { width: 100, flexShrink: 1, alignItems: 'center' },
  label: { fontSize: 14, fontWeight: '500', marginTop: 6, textAlign: 'center' },
});
