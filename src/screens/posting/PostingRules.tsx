/*
 * Loads the rules as a help topic and shows them with a button to cancel and one to accept.
 * Cancelling is left to the parent through `onCancel`. Accepting is recorded in the user state of
 * the store and sent to the server; this component doesn't navigate or hide itself.
 */
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGetTopicQuery } from '@/api/endpoints/help';
import { useLazyAcceptPostingRulesQuery } from '@/api/endpoints/posting';
import { RequestPage } from '@/frames/RequestPage';
import { useTabBar } from '@/frames/useTabBar';
import { HelpBodyComponent } from '@/screens/account/help/HelpBodyComponent';
import { useAppDispatch } from '@/store/hooks';
import { setRulesAccepted } from '@/store/userSlice';
import { CAction } from '@/ui/buttons/CAction';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { ItemAddBaseView } from './ItemAddBaseView';

/** The help page with the posting rules. */
const RULES = 30;

/** The posting rules; they take a step's place until the person has agreed. */
export function PostingRules({ onCancel }: { onCancel: () => void }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const { tabBarHeight } = useTabBar();
  const dispatch = useAppDispatch();
  const request = useGetTopicQuery({ id: RULES });
  const [acceptRules] = useLazyAcceptPostingRulesQuery();

  // Uses nothing but `dispatch` after the await, so it can finish even if the rules have left the
  // screen by then.
  const accept = async () => {
    // Set before the request, so that the person needn't wait for the network.
    dispatch(setRulesAccepted(true));
    // A lazy query's trigger resolves with an error instead of rejecting, so the line after it
    // also runs when the request fails.
    await acceptRules();
    // Sets it again, as the reply to an older request may have undone it.
    dispatch(setRulesAccepted(true));
  };

  // The base view has no navigation bar, so the padding keeps the text clear of the status bar and
  // the buttons clear of the tab bar. The button bar is outside the scroll view and stays visible
  // however long the rules are. The labels serve as keys and must therefore differ.
  return (
    <RequestPage request={request}>
      {({ title, body }) => (
        <ItemAddBaseView style={{ paddingTop: top, paddingBottom: tabBarHeight }}>
          <ScrollView contentContainerStyle={styles.content}>
            <TextWrapper accessibilityRole="header" color="text" style={styles.title}>
              {title}
            </TextWrapper>
            <TextWrapper color="light" style={styles.info}>
              {t('agree_rules_info')}
            </TextWrapper>
            <HelpBodyComponent body={body} />
          </ScrollView>
          <View style={[styles.bar, { borderColor: colors.border100 }]}>
            {[
              { label: t('cancel'), onPress: onCancel },
              { label: t('accept'), onPress: accept },
            ].map(({ label, onPress }) => (
              <CAction
                key={label}
                onPress={onPress}
                style={[styles.button, { backgroundColor: colors.controlBrand100 }]}
              >
                <TextWrapper color="button" numberOfLines={1} style={styles.buttonText}>
                  {label}
                </TextWrapper>
              </CAction>
            ))}
          </View>
        </ItemAddBaseView>
      )}
    </RequestPage>
  );
}

/**
 * Both buttons have `flex: 1` and share the row equally: at a width of 360, 32 of padding and a
 * gap of 12 leave 158 for each. Theme colours are added inline, as this sheet is created only
 * once.
 */
const styles = StyleSheet.create({
  content: { padding: 20 },
  title: { fontSize: 24 },
  info: { fontSize: 15, fontWeight: '700', marginVertical: 16 },
  bar: { flexDirection: 'row', gap: 12, padding: 16, borderTopWidth: StyleSheet.hairlineWidth },
  button: { flex: 1, height: 40, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: 17 },
});
