/*
 * Explains that a company has to be verified before it can post, and leads people to the
 * verification. The paragraphs, links and buttons come from the server's
 * company_verification_info; if it has no screen, the page for a failed request is shown. Links go
 * through openLink, which picks the destination by the verification state, while the buttons all
 * start the same verification. When that completes, onComplete opens the next step of posting with
 * the definition this screen was given.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import type { CompanyVerificationInfo } from '@/api/endpoints/ItemAddInfo';
import { CompanyVerificationSource, CompanyVerificationState } from '@/common/enums';
import { FailedRequestElement } from '@/frames/FailedRequestElement';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { TitledPage } from '@/frames/TitledPage';
import { type Navigation, openRoute, replaceRoute } from '@/routing/openRoute';
import { showPersonalSettings } from '@/routing/showPersonalSettings';
import { useRouteParams } from '@/routing/useRouteParams';
import {
  BenefitInformationBottomSheet,
  type BenefitInformationHandle,
} from '@/screens/business/verification/BenefitInformationBottomSheet';
import { useVerificationOffer } from '@/screens/business/verification/useVerificationOffer';
import { CAction } from '@/ui/buttons/CAction';
import { KButton } from '@/ui/buttons/KButton';
import { HTMLText } from '@/ui/text/HTMLText';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { buildBreadcrumbTitle } from '../walk/categoryPath';
import { openNextStep } from '../walk/nextStep';
import { extractIdFromUrl } from './extractIdFromUrl';

/**
 * One element of the screen's actions, derived from the API type so that it follows changes made
 * there.
 */
type Action = NonNullable<NonNullable<CompanyVerificationInfo['screen']>['actions']>[number];

/** Shown before the form in categories in which only verified companies can post. */
export default function ItemAddVerifyCompanyScreen() {
  // What remains besides data is the posting step, which is passed on to the next screen
  // unchanged.
  const { data, ...step } = useRouteParams<'ItemAddVerifyCompanyScreen'>();
  const { state, screen } = data.company_verification_info ?? {};
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const navigation = useNavigation<Navigation>();
  // Shared by the hook, which gets the ref, and the sheet at the end of the page, which fills it.
  // The sheet has to be rendered along with the buttons for the hook to reach it.
  const sheet = useRef<BenefitInformationHandle>(null);
  const offerVerification = useVerificationOffer(sheet);
  const { data: appInit } = useGetAppInitQuery({});
  const title = buildBreadcrumbTitle(navigation, {
    firstItem: t('add_item'),
    categoryData: appInit?.categories,
    categoryId: step.categoryId,
  });

  const openLink = ({ url, label = '' }: Action) => {
    // A link does nothing without a URL or a state, or once the company is verified.
    if (!url || !state || state === CompanyVerificationState.VERIFIED) return;
    // After a rejection the link's own URL is ignored, and people are taken to their personal
    // settings.
    if (state === CompanyVerificationState.REJECTED) return showPersonalSettings();
    // The URL is only a source for the topic's id: a last segment of "42-companies" gives 42 and
    // opens that topic in the app. A segment that doesn't start with a number above 0 leads to the
    // help index.
    const id = extractIdFromUrl(url);
    if (!id) return openRoute(navigation, 'HelpIndexScreen');
    openRoute(navigation, 'SettingsNavigator', { screen: 'HelpTopicScreen', params: { id, navigationTitle: label } });
  };

  // With replaceRoute, the next step replaces a route instead of being opened on top of it.
  const onComplete = () => openNextStep(navigation, step, data, 'company', replaceRoute);

  // The form is opened from a callback, so useVerificationOffer decides when that happens. The
  // label of the pressed button plays no part.
  const startVerification = () =>
    offerVerification(() => {
      const source = CompanyVerificationSource.NewCars;
      openRoute(navigation, 'UserCompanyVerificationFormScreen', { source, onComplete });
    });

  // Comes after the hooks, which React needs to be called in the same order on each render.
  if (!screen) {
    return (
      <TitledPage showNavbarHeader={false}>
        <FailedRequestElement />
      </TitledPage>
    );
  }

  const { paragraphs = [], actions = [] } = screen;
  // Links and buttons are shown in separate blocks, each in the server's order; an action of
  // another type isn't shown.
  const links = actions.filter(({ type }) => type === 'link');
  const buttons = actions.filter(({ type }) => type === 'button');

  return (
    <>
      <NavBarScrollView title={title} contentContainerStyle={styles.page}>
        <View style={styles.explanation}>
          {paragraphs.map(({ text }, index) => (
            <HTMLText key={index} html={text} boldColor={colors.text100} baseStyle={{ color: colors.text200 }} />
          ))}
          {links.length > 0 && (
            <View style={styles.links}>
              {links.map((link, index) => (
                <CAction key={index} accessibilityRole="link" onPress={() => openLink(link)}>
                  <KText type="p-md" style={[styles.link, { color: colors.textBrand }]}>
                    {link.label}
                  </KText>
                </CAction>
              ))}
            </View>
          )}
        </View>
        {buttons.length > 0 && (
          <View style={styles.buttons}>
            {buttons.map(({ label }, index) => (
              <KButton key={index} type="primary" title={label} onPress={startVerification} />
            ))}
          </View>
        )}
      </NavBarScrollView>
      <BenefitInformationBottomSheet ref={sheet} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'space-between' },
  explanation: { paddingHorizontal: 20, paddingTop: 20, paddingBottom: 16 },
  links: { marginVertical: 8, gap: 12, alignItems: 'flex-start' },
  link: { textDecorationLine: 'underline' },
  buttons: { gap: 12, paddingHorizontal: 20, paddingBottom: 20 },
});
