/*
 * Shows the notification settings as switches and sends them together when "save" is pressed. The
 * loaded data is never altered: switches that were touched go into a separate map, which is laid
 * over the server's values for drawing and passed along with them to build the request. A
 * successful save leaves the screen; a failed one keeps both the screen and the changes.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useGetNotificationSettingsQuery, useSaveNotificationSettingsMutation } from '@/api/endpoints/user';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { NavigationTextButton } from '@/frames/header/NavigationTextButton';
import { RequestPage } from '@/frames/RequestPage';
import { useReloadOnReturn } from '@/frames/useReloadOnReturn';
import { whenInFront } from '@/routing/whenInFront';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { KSwitchRow } from '@/ui/fields/KSwitchRow';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { getNotificationsBody, type NotificationChanges, optionsOf } from './notificationChoices';

/** Which notifications the account gets. Changes are sent only by "save". */
export default function UserNotificationsOptionsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // The data is split from the rest of the request because it is checked on its own below before
  // the page gets it.
  const { data, ...request } = useReloadOnReturn(useGetNotificationSettingsQuery());
  const [saveOptions] = useSaveNotificationSettingsMutation();
  // Maps an option's key to 1 or 0 and starts empty. An option that isn't in it follows the
  // server, also after a reload; a touched one keeps the person's choice.
  const [changes, setChanges] = useState<NotificationChanges>({});

  // Does nothing until the settings have loaded, as the body is built from them. Going back is
  // left to whenInFront because the reply may come after the person has moved on.
  const save = async () => {
    if (!data) return;
    const body = getNotificationsBody(data, changes);
    const reply = await withLoadingVeil(() => saveOptions({ body }));
    if (reply) whenInFront(navigation, navigation.goBack);
  };

  // An empty list is passed on as undefined, so it counts as having no data. A switch prefers the
  // local change: with "1" from the server and a local 0, it is off. This needs ?? and not ||,
  // which would skip the 0 and turn it on again. Comparing as strings accepts both 1 and "1"; the
  // mark for fixed options, which disables a switch, is read the same way.
  return (
    <RequestPage request={{ ...request, data: data?.length ? data : undefined }}>
      {(sections) => (
        <NavBarScrollView rightComponent={<NavigationTextButton label={t('save')} onPress={save} />}>
          <TextWrapper color="light" style={styles.info}>
            {t('notif_settings_info')}
          </TextWrapper>
          {sections.map((section, position) => (
            <SectionBlock key={position} title={section.title}>
              {optionsOf(section).map(([label, key, value, isFixed], index, { length }) => (
                <KSwitchRow
                  key={key}
                  label={label}
                  value={String(changes[key] ?? value) === '1'}
                  disabled={String(isFixed) === '1'}
                  lastRow={index === length - 1}
                  onChange={(isOn) => setChanges({ ...changes, [key]: isOn ? 1 : 0 })}
                />
              ))}
            </SectionBlock>
          ))}
        </NavBarScrollView>
      )}
    </RequestPage>
  );
}

const styles = StyleSheet.create({ info: { fontSize: 17, marginTop: 12, marginHorizontal: 22 } });
