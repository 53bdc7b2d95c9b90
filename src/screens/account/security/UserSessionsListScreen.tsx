/*
 * Loads the sessions that are signed in to the account and draws a row for each, with a sign-out
 * button on the rows that have no `this_device`. A press on it goes to `ask`, which opens the
 * app's shared confirmation sheet; only the sheet's confirm callback reaches `end`, which sends
 * that session's token. The rows come straight from the query's data, with no local copy to keep
 * in step.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { refusalOf } from '@/api/refusalOf';
import type { ActiveSession } from '@/api/endpoints/SecurityReplies';
import { useGetActiveSessionListQuery, useLazyLogoutSessionQuery } from '@/api/endpoints/user';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { CAction } from '@/ui/buttons/CAction';
import { actionConfirmationBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { OtherIcon } from '@/ui/icons/OtherIcon';
import { DeviceInfo } from './DeviceInfo';

/** The devices that are signed in to the account; any other than this one can be signed out. */
export default function UserSessionsListScreen() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  const request = useGetActiveSessionListQuery({});
  // The lazy form only hands over a trigger, so drawing the screen signs nobody out.
  const [endSession] = useLazyLogoutSessionQuery();

  // An answer that arrives can still count as an error: `errorOf` passes it to `refusalOf` to find
  // out.
  const end = ({ token }: ActiveSession) =>
    withLoadingVeil(() => endSession({ token }), { errorOf: (answer) => refusalOf(answer, 'ok') });

  // The sheet belongs to the app, not to this screen, so with none mounted the optional call does
  // nothing. The callback holds the pressed session itself, so a reload in the meantime can't
  // point it at another row.
  const ask = (session: ActiveSession) =>
    actionConfirmationBottomSheetRef.current?.open({
      title: session.device,
      element: <DeviceInfo item={session} showDateInline />,
      buttonText: t('log_out_from_this_session'),
      buttonType: 'error',
      buttonsContainerStyle: { marginBottom: 0 },
      onConfirm: () => end(session),
    });

  // A reply without `list` counts as an empty one, and then neither the note nor the card is
  // drawn. The dividing line goes under every row but the last: with three sessions, `index < 2`
  // holds for rows 0 and 1.
  return (
    // After a failed reload, the old list might show a session that has ended.
    <RequestPage request={request} keepsContent={false} backgroundColor={colors.bgSecondary}>
      {({ list = [] }) => (
        <NavBarScrollView backgroundColor={colors.bgSecondary}>
          {list.length > 0 && (
            <View style={styles.content}>
              <KText type="p-md" style={styles.info}>
                {t('active_sessions_list_info')}
              </KText>
              <View style={styles.list}>
                {list.map((session, index) => (
                  <View key={session.id} style={[styles.row, index < list.length - 1 && styles.line]}>
                    <View style={styles.texts}>
                      <KText type="p-lg" numberOfLines={1} style={styles.device}>
                        {session.device}
                      </KText>
                      <DeviceInfo
                        item={session}
                        thisDevice={
                          !!session.this_device && (
                            <KText type="p-xxs" numberOfLines={1} style={styles.thisDevice}>
                              {session.this_device}
                            </KText>
                          )
                        }
                      />
                    </View>
                    {!session.this_device && (
                      <CAction
                        accessibilityLabel={`${t('log_out_from_this_session')}: ${session.device}`}
                        onPress={() => ask(session)}
                        style={styles.end}
                      >
                        <OtherIcon width={15} height={15} fill={colors.text400} stroke={colors.text400} />
                      </CAction>
                    )}
                  </View>
                ))}
              </View>
            </View>
          )}
        </NavBarScrollView>
      )}
    </RequestPage>
  );
}

/**
 * `end` spans the full height of its row, and `right: -20` cancels the row's margin, so the touch
 * area reaches the card's edge. Its own padding of 20 brings the icon back in line with the row.
 * The icon is 15 wide and `texts` keeps 20 free, which leaves 5 between them.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { gap: 20, paddingHorizontal: 16 },
    info: { color: colors.text200 },
    list: { borderRadius: 24, backgroundColor: colors.bgPrimary },
    row: { flexDirection: 'row', marginHorizontal: 20, paddingVertical: 20 },
    line: { borderBottomWidth: 1, borderBottomColor: colors.border100 },
    texts: { flex: 1, gap: 4, paddingRight: 20 },
    device: { color: colors.text100 },
    thisDevice: { color: colors.textSuccess },
    end: { position: 'absolute', top: 0, bottom: 0, right: -20, justifyContent: 'center', paddingHorizontal: 20 },
  });
