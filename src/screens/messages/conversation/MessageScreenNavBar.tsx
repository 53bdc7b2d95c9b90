/*
 * Shows the bar above a conversation, with a back button, the title from the route and a menu
 * button. The menu only reports the index of the chosen row; what happens then is up to the
 * caller's `kebabMenuActions`.
 */
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { NavBar } from '@/frames/NavBar';
import { NavigationIconButton } from '@/frames/header/NavigationIconButton';
import { PageBackButton } from '@/frames/header/PageBackButton';
import { useRouteParams } from '@/routing/useRouteParams';
import { kActionSheetRef } from '@/ui/sheets/sheetRefs';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type MessageScreenNavBarProps = {
  isBlocked: boolean;
  /** 0 deletes the conversation, 1 blocks or unblocks the other person. */
  kebabMenuActions: (index: number) => void;
};

export function MessageScreenNavBar({ isBlocked, kebabMenuActions }: MessageScreenNavBarProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  // May be missing, and then the centre of the bar stays empty.
  const { navigationTitle } = useRouteParams<'MessageViewScreen'>();

  const openMenu = () => {
    // Closes the keyboard first, so that the sheet doesn't have to share the screen with it.
    Keyboard.dismiss();
    // The order of the rows is tied to the indexes that `kebabMenuActions` expects. A row added in
    // front would make its press delete the conversation.
    kActionSheetRef.current?.open({
      options: [
        { title: t('delete_message'), type: 'solid' },
        { title: t(isBlocked ? 'unblock_user' : 'block_user'), type: 'error' },
      ],
      onSelect: kebabMenuActions,
    });
  };

  return (
    <NavBar
      leftComponent={<PageBackButton />}
      centerComponent={
        !!navigationTitle && (
          <KText accessibilityRole="header" type="h-xl" numberOfLines={1} style={{ color: colors.text100 }}>
            {navigationTitle}
          </KText>
        )
      }
      rightComponent={
        <NavigationIconButton
          type="kebab"
          accessibilityLabel={t('settings')}
          tintColor={colors.text100}
          onPress={openMenu}
        />
      }
      style={{ paddingRight: 16 }}
    />
  );
}
