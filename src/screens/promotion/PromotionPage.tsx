/*
 * Draws the frame shared by the guest and the owner views of promotion: the ad, the row of
 * services and whatever the caller puts below. It keeps no state: a press on a service goes to
 * chooseService, and the new service comes back through the choice.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { PromotionType } from '@/common/enums';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { PageCloseButton } from '@/frames/header/PageCloseButton';
import { AddToTopIcon } from './services/AddToTopIcon';
import { HomepageIcon } from './services/HomepageIcon';
import { LabelIcon } from './services/LabelIcon';
import { PaidServicesOptions } from './services/PaidServicesOptions';
import type { PromotionChoice } from './usePromotionChoice';
import { PostInfo } from './widgets/PostInfo';

/**
 * The position in this array links a service to its option on the page: pressing the option at
 * index 1 chooses services[1]. The options below must therefore follow the order in which the enum
 * declares its members, and a new member needs an option at the same position.
 */
const services = Object.values(PromotionType);

/** The ad, the services to choose from, and the details of the chosen one. */
export function PromotionPage({ choice, children }: { choice: PromotionChoice; children: ReactNode }) {
  const { ad, service, chooseService } = choice;
  const { t } = useTranslation();

  // With "handled", a tap on a button works at once while the keyboard is open, instead of only
  // closing it.
  return (
    <NavBarKeyboardAwareScrollView
      leftHeaderComponent={<View />}
      rightComponent={<PageCloseButton />}
      keyboardShouldPersistTaps="handled"
      enableResetScrollToCoords
      needExtraTabBarHeight={false}
      contentContainerStyle={styles.content}
    >
      <PostInfo item={ad} />
      <PaidServicesOptions
        options={[
          { icon: <AddToTopIcon size="large" />, label: t('top') },
          { icon: <HomepageIcon />, label: t('home') },
          { icon: <LabelIcon />, label: t('label') },
        ]}
        selectedIndex={services.indexOf(service)}
        onOptionPress={(index) => chooseService(services[index])}
      />
      {children}
    </NavBarKeyboardAwareScrollView>
  );
}

/**
 * flexGrow lets short content fill the screen, while longer content can still scroll.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 20, paddingBottom: 26 },
});
