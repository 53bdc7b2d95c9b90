/*
 * Shows how posting ended and offers two ways on: another ad, or the user's own ads. The route's
 * parameters select one of three frames: a plain error, a refusal that can be left backwards, or a
 * final page that cannot. `Result` fills the last two and reads the same parameters itself. Both
 * of its buttons first leave this page and only then open the next one.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MyAdsTabsEnum } from '@/common/enums';
import { NavBarBaseView } from '@/frames/NavBarBaseView';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { useBackButton } from '@/frames/useBackButton';
import { useTabBar } from '@/frames/useTabBar';
import Failure from '@/img/alert_failure.svg';
import Success from '@/img/alert_success.svg';
import { navigationRef } from '@/routing/navigationRef';
import { openPostingTab } from '@/routing/openPostingTab';
import { openRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { getOwnAdCounts } from '@/store/myItemsListSlice';
import { store } from '@/store/store';
import { CAction } from '@/ui/buttons/CAction';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { closeSteps } from '../closeSteps';
import { ItemAddBaseView } from '../ItemAddBaseView';
import { NoResult } from './NoResult';

/** Says whether the ad was accepted. From a refusal people can go back to the form. */
export default function ItemAddConfirmationScreen() {
  const { title, message, errorMessage, isRefused } = useRouteParams<'ItemAddConfirmationScreen'>();

  // An error without any words for the user. This is checked before the refusal, so `Result` is
  // not shown with an empty heading; the error text itself is not displayed.
  if (errorMessage && !title && !message) {
    return (
      <NavBarBaseView showNavbarHeader={false} centerComponent={<View />}>
        <NoResult />
      </NavBarBaseView>
    );
  }
  if (isRefused) {
    return (
      <NavBarScrollView showNavbarHeader={false} centerComponent={<View />}>
        <Result />
      </NavBarScrollView>
    );
  }
  return (
    <FinalPage>
      <Result />
    </FinalPage>
  );
}

/** A page without a way back: the ad is already posted. */
function FinalPage({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  const { tabBarHeight } = useTabBar();
  // Returning true counts the press of the back button as handled, so it does not lead back into
  // the steps of an ad that is already posted.
  useBackButton(() => true);

  return (
    <ItemAddBaseView style={{ paddingTop: top }}>
      <ScrollView contentContainerStyle={{ paddingBottom: tabBarHeight + 20 }}>{children}</ScrollView>
    </ItemAddBaseView>
  );
}

function Result() {
  // `list` is the tab of My Ads to open; without one it is the active ads.
  const {
    title,
    info,
    message,
    isRefused,
    list = MyAdsTabsEnum.ActiveTab,
  } = useRouteParams<'ItemAddConfirmationScreen'>();
  const { t } = useTranslation();
  const navigation = useNavigation();

  /** Only closes this page if the ad was refused: its form waits beneath. */
  const leave = () => (isRefused ? navigation.goBack() : closeSteps(navigation));

  // Leaving has to come first: `closeSteps` counts the routes that are open at that moment, and a
  // screen opened earlier could change the count. With four routes, of which only the first is not
  // a step, it pops three.
  const postAnother = () => {
    leave();
    openPostingTab();
  };

  const showOwnAds = () => {
    leave();
    // Read from the store at the press, so the counts are current and the page need not render
    // again whenever they change.
    const counts = getOwnAdCounts(store.getState());
    // Goes through `navigationRef`, because this screen has just been closed and its own
    // `navigation` should no longer be relied on.
    openRoute(navigationRef, 'MyItemsTabScreen', {
      screen: list,
      ...counts,
      isFromConfirmationScreen: true,
      fromAdFlow: true,
    });
  };

  // A title takes precedence: `message` is the heading only if there is none, and `info` appears
  // only below a title. With a title and a message, the message is not shown.
  return (
    <>
      <ResultIcon isRefused={isRefused} />
      <View style={styles.words}>
        <TextWrapper accessibilityRole="header" color="text" style={title ? styles.title : styles.message}>
          {title || message}
        </TextWrapper>
        {!!title && !!info && (
          <TextWrapper color="light" style={styles.info}>
            {info}
          </TextWrapper>
        )}
      </View>
      <NextButton label={t('post_another')} onPress={postAnother} />
      <NextButton label={t('my_ads')} onPress={showOwnAds} />
    </>
  );
}

/** Springs up once the page has slid in. */
function ResultIcon({ isRefused }: { isRefused?: boolean }) {
  // Starts at zero, so the picture is invisible until the spring begins.
  const scale = useSharedValue(0);
  const springing = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  const Picture = isRefused ? Failure : Success;

  // Runs once, since the shared value stays the same object. After 250 ms the scale springs to 1;
  // the low damping makes it overshoot a little before it settles.
  useEffect(() => scale.set(withDelay(250, withSpring(1, { damping: 8, stiffness: 120 }))), [scale]);

  return (
    <Animated.View style={[styles.sign, springing]}>
      <Picture width={82} height={82} />
    </Animated.View>
  );
}

function NextButton({ label, onPress }: { label: string; onPress: () => void }) {
  const { colors } = useAppTheme();

  return (
    <CAction onPress={onPress} style={[styles.button, { backgroundColor: colors.controlBrand100 }]}>
      <TextWrapper color="button" style={styles.buttonText}>
        {label}
      </TextWrapper>
    </CAction>
  );
}

/**
 * `sign` has a fixed height, and scaling does not affect the layout, so the words below stay in
 * place while the picture grows.
 */
const styles = StyleSheet.create({
  sign: { height: 100, marginTop: 20, alignItems: 'center', justifyContent: 'center' },
  words: { margin: 20 },
  title: { fontSize: 22, textAlign: 'center', marginBottom: 16 },
  info: { fontSize: 17, textAlign: 'center' },
  message: { fontSize: 18, textAlign: 'center' },
  button: { marginHorizontal: 28, marginVertical: 8, padding: 16, borderRadius: 6 },
  buttonText: { fontSize: 16, textAlign: 'center' },
});
