/*
 * Builds the account's security menu from a server reply and puts the sign-out button below it.
 * The reply maps section names to rows, and a row maps its title to an action name. That action is
 * looked up in a local table to find the screen to open, and the row's title travels along as the
 * title of that screen. Signing out is separate from the menu: it goes through the shared
 * confirmation sheet and keeps its own busy state.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useGetUserAccountMenuQuery } from '@/api/endpoints/user';
import { layoutAnimate } from '@/common/layoutAnimate';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { useBottomEdge } from '@/frames/useBottomEdge';
import { useOpenRoute } from '@/routing/openRoute';
import { useAppSelector } from '@/store/hooks';
import { getOwnDraft } from '@/store/itemSlice';
import { Spinner } from '@/ui/Spinner';
import { CAction } from '@/ui/buttons/CAction';
import { KActionRow } from '@/ui/rows/KActionRow';
import { KSectionBlock } from '@/ui/rows/KSectionBlock';
import { actionConfirmationBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { signOut } from './signOut';

/**
 * Maps the server's action names to routes. The constant assertion keeps the route names as
 * literals, so they can be checked against the route types. A screen added here must accept a
 * navigation title, because the rows pass one.
 */
const screens = {
  user_sessions: 'UserSessionsListScreen',
  change_pwd: 'UserChangePasswordScreen',
  deactivate_account: 'UserDeleteAccountScreen',
} as const;

/**
 * Narrows a server string to a key of the table. A row with an action that isn't listed is still
 * drawn, but pressing it opens nothing.
 */
const isKnown = (action: string): action is keyof typeof screens => action in screens;

/** Shorter names only tell sections apart; they aren't shown as titles. */
const SHORTEST_TITLE = 3;

/** Sessions, password and deletion of the account, and the button to sign out. */
export default function UserAccountMenuScreen() {
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  const openRoute = useOpenRoute();
  const bottomEdge = useBottomEdge();
  const request = useGetUserAccountMenuQuery({});

  useEffect(() => layoutAnimate(), []);

  // The info entry is taken out first, since whatever remains is drawn as a section. Names of one
  // or two characters still serve as keys but give no title: "ab" stays hidden, "abc" is shown.
  // Sections and rows follow the order of the reply's entries, and the row whose index is length -
  // 1 is marked as the last.
  return (
    <RequestPage request={request} noticeOf={() => null} backgroundColor={colors.bgSecondary}>
      {({ info: _, ...sections }) => (
        <NavBarScrollView
          backgroundColor={colors.bgSecondary}
          contentContainerStyle={[styles.content, { paddingBottom: bottomEdge + 30 }]}
        >
          <View style={styles.menu}>
            {Object.entries(sections).map(([name, rows]) => (
              <KSectionBlock key={name} noBorder title={name.length < SHORTEST_TITLE ? undefined : name}>
                {Object.entries(rows).map(([title, action], index, { length }) => (
                  <KActionRow
                    key={title}
                    value={title}
                    separator
                    lastRow={index === length - 1}
                    style={styles.row}
                    onPress={() => isKnown(action) && openRoute(screens[action], { navigationTitle: title })}
                  />
                ))}
              </KSectionBlock>
            ))}
          </View>
          <SignOutButton />
        </NavBarScrollView>
      )}
    </RequestPage>
  );
}

function SignOutButton() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  // The selector returns a boolean, so edits within a draft don't redraw the button; a draft
  // appearing or disappearing does.
  const hasDraft = useAppSelector((state) => !!getOwnDraft(state));
  const [isLeaving, setIsLeaving] = useState(false);

  // The busy state is set before the request starts and cleared in finally, so a failed sign-out
  // leaves a button that can be pressed again.
  const leave = () => {
    setIsLeaving(true);
    signOut().finally(() => setIsLeaving(false));
  };

  // Without a draft, the second item is false and is filtered out, which leaves just the first
  // text. With a draft, the warning follows as a separate paragraph after an empty line.
  const ask = () =>
    actionConfirmationBottomSheetRef.current?.open({
      description: [t('end_user_session_info'), hasDraft && t('delete_draft_warning')].filter(Boolean).join('\n\n'),
      buttonText: t('to_logout'),
      buttonType: 'danger',
      onConfirm: leave,
    });

  // While signing out, the button is disabled, so the confirmation can't be opened a second time.
  // The fixed label keeps its name for screen readers when the spinner replaces the text.
  return (
    <CAction
      accessibilityLabel={t('logout')}
      aria-busy={isLeaving}
      isDisabled={isLeaving}
      onPress={ask}
      style={styles.signOut}
    >
      {isLeaving ? (
        <Spinner color={colors.textError} style={styles.spinner} />
      ) : (
        <KText type="p-lg" style={styles.signOutText}>
          {t('logout')}
        </KText>
      )}
    </CAction>
  );
}

/**
 * Shared by the text and the spinner so that the button doesn't jump when one replaces the other:
 * 16 + 24 + 16 gives 56 points at the normal font size.
 */
const LINE_HEIGHT = 24;

/**
 * The content grows to fill the page and spreads its two parts, which puts the sign-out button at
 * the bottom under a short menu; under a long one, the gap of 20 still separates them.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { flexGrow: 1, justifyContent: 'space-between', gap: 20 },
    menu: { gap: 20, marginTop: 20 },
    row: { height: 64 },
    signOut: {
      alignItems: 'center',
      marginHorizontal: 16,
      paddingVertical: 16,
      borderRadius: 24,
      backgroundColor: colors.bgPrimary,
    },
    signOutText: { fontSize: 16, lineHeight: LINE_HEIGHT, fontWeight: '500', color: colors.textError },
    spinner: { height: LINE_HEIGHT },
  });
