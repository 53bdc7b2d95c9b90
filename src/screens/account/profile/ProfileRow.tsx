/*
 * Maps one row of the server's settings to a component, chosen by the row's type. Editable rows
 * read their value from the profile's values and write back through `setValue`, so an edit stays
 * in memory until the profile is saved. Other rows open a route, or hand a press to the
 * verification actions or to the parent's sheet of reasons. The city is picked in a shared sheet
 * that is reached through a ref and has to be mounted elsewhere.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import type { UserSettingsRow } from '@/api/endpoints/UserSettingsData';
import { isOn } from '@/forms/formValues';
import { PlainInput } from '@/forms/rows/PlainInput';
import { useOpenRoute } from '@/routing/openRoute';
import { BusinessVerificationBlock } from '@/screens/business/verification/BusinessVerificationBlock';
import { ImIdVerificationBlock } from '@/screens/business/verification/ImIdVerificationBlock';
import { useAppSelector } from '@/store/hooks';
import { getUserId } from '@/store/userSlice';
import { KSwitchRow } from '@/ui/fields/KSwitchRow';
import { ActionRow } from '@/ui/rows/ActionRow';
import { KActionRow } from '@/ui/rows/KActionRow';
import { OptionRow } from '@/ui/rows/OptionRow';
import { locationSelectorBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { AvatarRow } from './AvatarRow';
import { getPlaceName } from './profileRules';
import type { Profile } from './useProfile';
import type { Verifications } from './useVerifications';

/**
 * The choice of a city is read and written under this name, while the row's text comes from the
 * row's own name. The two agree as long as the location row is called `location_id`.
 */
const PLACE = 'location_id';

type ProfileRowProps = {
  /**
   * `isGrouped` affects the imID row alone, which then gets a gap of 8 below it.
   */
  row: UserSettingsRow & { isGrouped?: boolean };
  lastRow: boolean;
  profile: Profile;
  verifications: Verifications;
  /**
   * `startOver` is the callback that the verification block supplies along with the reasons.
   */
  onShowReasons: (reasons: string[], startOver: () => void) => void;
};

/**
 * A row's `info` can be an object, as in the company's verification, and `value` can be of any
 * type. Whatever isn't a string is left out rather than printed.
 */
const asText = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** Draws a profile row by its type; unknown types draw nothing. */
export function ProfileRow({ row, lastRow, profile, verifications, onShowReasons }: ProfileRowProps) {
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();
  const user = useAppSelector((state) => state.user);
  const { values, setValue } = profile;
  const { name, type, title, value } = row;
  // Shared by the simple rows; a missing title becomes an empty label.
  const link = { label: title ?? '', lastRow };

  switch (type) {
    case 'avatar':
      return <AvatarRow address={profile.avatar} isComing={profile.isAvatarComing} onChange={profile.chooseAvatar} />;

    // The title serves as the placeholder, so it disappears once there is text. Without `canEdit`
    // the value is shown but can't be typed in.
    case 'textfield':
      return (
        <PlainInput
          row={{ name, type: 'text', placeholder: title, maxlength: row.maxlength }}
          value={values[name]}
          onChange={(text) => setValue(name, text)}
          editable={!!row.canEdit}
          returnKeyType="done"
          style={[styles.input, !lastRow && { borderBottomWidth: 1, borderBottomColor: colors.border100 }]}
        />
      );
    case 'checkbox':
      // The server's value may not be a boolean, so `isOn` converts it; after a press the stored
      // value is the switch's own.
      return <KSwitchRow {...link} value={isOn(values[name])} onChange={(isChosen) => setValue(name, isChosen)} />;
    case 'location': {
      // Empty when no city is stored. Then the label is empty too, and the title appears as the
      // placeholder instead of twice.
      const place = getPlaceName(values[name]);
      const chooseCity = () => {
        // A stored place is a pair of label and id: `['Shirak › Gyumri', 7]` gives 7. With any
        // other value the id is undefined and the sheet opens without a selection.
        const [, id] = Array.isArray(values[PLACE]) ? (values[PLACE] as [unknown, number]) : [];
        Keyboard.dismiss();
        // Nothing opens while the sheet isn't mounted. The choice is stored as it comes, so it
        // must be the same pair of label and id, or the row would show no city.
        locationSelectorBottomSheetRef.current?.open({
          selectedValue: id,
          selectValue: (choice) => setValue(PLACE, choice),
        });
      };
      return (
        <KActionRow
          label={place && title}
          labelColor={colors.textDisabled}
          value={place}
          placeholder={title}
          separator
          lastRow={lastRow}
          style={styles.place}
          onPress={chooseCity}
        />
      );
    }

    case 'user_notifications':
      return <ActionRow {...link} onPress={() => openRoute('UserNotificationsOptionsScreen')} />;
    case 'user_jobs_resume':
      return <ActionRow {...link} onPress={() => openRoute('UserResumeEditScreen')} />;
    case 'blocked_users':
      return <ActionRow {...link} onPress={() => openRoute('BlockedUsersScreen')} />;
    case 'user_sessions':
      return <ActionRow {...link} onPress={() => openRoute('UserSessionsListScreen')} />;
    case 'user_account':
      return <ActionRow {...link} onPress={() => openRoute('UserAccountMenuScreen', { navigationTitle: title })} />;
    case 'profile_preview': {
      // The id is written after the spread user so that it replaces any id in there; it is an
      // empty string if the store has none.
      const id = getUserId(user) ?? '';
      return <ActionRow {...link} onPress={() => openRoute('UserInfoScreen', { id, user: { ...user, id } })} />;
    }
    case 'account_type':
      return (
        <OptionRow
          label={title}
          info={asText(row.info)}
          textValue={asText(value)}
          valueColor="action"
          showArrow
          lastRow
          onPress={() => openRoute('UserAccountSelectionScreen', { navigationTitle: title })}
        />
      );

    // A verified person's row has no press action. An unverified one starts the identity check,
    // which can be undefined too.
    case 'verification':
      return (
        <OptionRow
          type="verification"
          label={title}
          info={asText(row.info)}
          textValue={asText(value)}
          valueColor="action"
          isVerified={value}
          lastRow
          onPress={value ? undefined : verifications.proveIdentity}
        />
      );
    // The row's `buttonType` tells `activateIdentity` which step to take: consent or the identity
    // sheet.
    case 'imid_verification':
      return (
        <View style={row.isGrouped && styles.grouped}>
          <ImIdVerificationBlock row={row} onActivate={() => verifications.activateIdentity(row.buttonType)} />
        </View>
      );
    // The status and the reasons are read from `info` if it is an object. Otherwise the status is
    // undefined and the list of reasons is empty.
    case 'company_verification': {
      const { status, rejection_reasons = [] } = typeof row.info === 'object' ? row.info : {};
      return (
        <BusinessVerificationBlock
          rowInfo={{ type: status, title, rejection_reasons, subtitle: row.subtitle, show_subtitle: row.subtitle }}
          onOpenBottomSheet={() => openRoute('UserCompanyVerificationFormScreen', { navigationTitle: title })}
          onOpenRejectedBottomSheet={onShowReasons}
        />
      );
    }
    // An unknown row is merely not drawn. Its value is still among the profile's values and goes
    // out when saving.
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  // The height is fixed; with a larger font size, the text needs all of it.
  input: { height: 64, paddingVertical: 0 },
  place: { paddingVertical: 10 },
  grouped: { marginBottom: 8 },
});
