/*
 * Builds the profile screen of the signed-in account and stores what the person changes there.
 * Reading turns the account into sections of fields, leaving out those that don't fit its type.
 * Saving takes the form's parts, checks them and then writes straight to the same account object,
 * so the next reading shows the result. A completed identity check sets the flag that the name
 * field, the identity field and the imID button all depend on.
 */
import { accountTypes } from '../catalogue/accountMenu';
import { cities, regionOf } from '../catalogue/places';
import { type Call, same, type Service, type Texts } from '../common/call';
import { isPicture, keepUpload, noPicture } from '../common/keepUpload';
import type { Account } from '../common/state';
import { me, signedOut } from '../people/me';
import { pictureOf } from '../people/userCard';

const texts = {
  profile: ['Profile', 'Профиль', 'Պրոֆիլ'],
  name: ['Name', 'Имя', 'Անուն'],
  place: ['City', 'Город', 'Քաղաք'],
  calls: ['Let buyers call me', 'Разрешить покупателям звонить', 'Թույլ տալ գնորդներին զանգել'],
  identity: ['Identity', 'Личность', 'Ինքնություն'],
  identityInfo: ['By a passport or an ID card', 'По паспорту или ID-карте', 'Անձնագրով կամ ID քարտով'],
  company: ['Company verification', 'Проверка компании', 'Ընկերության հաստատում'],
  noPaper: ['The certificate can’t be read.', 'Свидетельство не читается.', 'Վկայականն ընթեռնելի չէ։'],
  settings: ['Settings', 'Настройки', 'Կարգավորումներ'],
  notifications: ['Notifications', 'Уведомления', 'Ծանուցումներ'],
  blocked: ['Blocked users', 'Заблокированные', 'Արգելափակված օգտատերեր'],
  sessions: ['Where you are logged in', 'Где выполнен вход', 'Որտեղ եք մուտք գործել'],
  security: ['Login and security', 'Вход и безопасность', 'Մուտք և անվտանգություն'],
  resume: ['Resume', 'Резюме', 'Ռեզյումե'],
  preview: ['How others see me', 'Как меня видят другие', 'Իմ էջի տեսքը'],
  accountType: ['Account type', 'Тип аккаунта', 'Հաշվի տեսակը'],
  nameless: ['A name is needed', 'Нужно имя', 'Անունը պարտադիր է'],
} satisfies Record<string, Texts>;

/**
 * A verified account gets `verified` even if `hasImID` is set too. Otherwise `hasImID` alone
 * decides between `activate` and `verify`.
 */
function imidStep({ isVerified, hasImID }: Account) {
  if (isVerified) return 'verified';
  return hasImID ? 'activate' : 'verify';
}

/**
 * For account type 0 this is `false`, and spreading `false` into the reply adds nothing, so the
 * whole section is absent rather than empty. A company without a stored state counts as
 * `NeedsVerification`.
 */
const companySection = ({ say }: Call, { accountType, companyState }: Account) =>
  accountType > 0 && {
    company_verification: {
      title: say(texts.company),
      data: [
        {
          name: 'company_verification',
          type: 'company_verification',
          title: say(texts.company),
          info: { status: companyState ?? 'NeedsVerification', rejection_reasons: [say(texts.noPaper)] },
        },
      ],
    },
  };

/**
 * The same word serves as the row's name and its type.
 */
const link = ({ say }: Call, type: string, title: Texts) => ({ name: type, type, title: say(title) });

/** The part of the service User that is about a person's profile. */
export const Profile: Service = {
  getSettings(call) {
    const account = me(call);
    if (!account) return { logout: 1 };
    const { say } = call;
    // Without a match the location field is still sent, but with neither `value` nor `valueLabel`.
    const city = cities.find(({ id }) => id === account.cityId);
    return {
      screen_title: say(texts.profile),
      avatar: {
        title: say(texts.profile),
        data: [{ name: 'photo', type: 'avatar', avatarUrl: pictureOf(call, account) }],
      },
      profile: {
        title: say(texts.profile),
        data: {
          0: {
            name: 'name',
            type: 'textfield',
            title: say(texts.name),
            value: say(account.name),
            maxlength: 50,
            canEdit: account.isVerified ? 0 : 1,
          },
          1: {
            name: 'location_id',
            type: 'location',
            title: say(texts.place),
            ...(city && { value: city.id, valueLabel: `${say(regionOf(city.id).title)} › ${say(city.title)}` }),
          },
          2: { name: 'takes_calls', type: 'checkbox', title: say(texts.calls), value: account.takesCalls ? 1 : 0 },
          3: {
            name: 'verification',
            type: 'verification',
            title: say(texts.identity),
            info: say(texts.identityInfo),
            value: account.isVerified ? 1 : 0,
          },
        },
      },
      imid_verification: {
        title: 'imID',
        data: [{ name: 'imid_verification', type: 'imid_verification', buttonType: imidStep(account) }],
      },
      ...companySection(call, account),
      settings: {
        title: say(texts.settings),
        data: [
          link(call, 'user_notifications', texts.notifications),
          link(call, 'blocked_users', texts.blocked),
          link(call, 'user_sessions', texts.sessions),
          link(call, 'user_account', texts.security),
          ...(account.accountType < 2 ? [link(call, 'user_jobs_resume', texts.resume)] : []),
          link(call, 'profile_preview', texts.preview),
        ],
      },
      type: {
        title: say(texts.accountType),
        data: [{ ...link(call, 'account_type', texts.accountType), value: say(accountTypes[account.accountType]) }],
      },
    };
  },

  // Both refusals come before the first assignment, so a form with an empty name or a bad photo
  // changes nothing, not even its other fields.
  saveSettings(call) {
    const account = me(call);
    if (!account) return { error_msg: [{ message: call.say(signedOut) }] };
    // Each value is JSON, so a name arrives in quotes. Parts without a value, such as a bare file,
    // are dropped first, because an empty string would make `JSON.parse` throw.
    const {
      name,
      location_id: place,
      takes_calls: takesCalls,
    } = Object.fromEntries(
      call.parts.filter(({ value }) => value).map((part) => [part.name, JSON.parse(part.value ?? 'null') as unknown]),
    );
    // A form without a name leaves the old one alone. A name that was sent but is blank, such as
    // `"  "`, is trimmed to nothing and refused.
    const written = String(name ?? '').trim();
    if (name !== undefined && !written) return { error_msg: [{ message: call.say(texts.nameless) }] };
    const photo = call.parts.find((part) => part.name === 'avatar')?.bytes;
    if (photo && !isPicture(photo)) return { error_msg: [{ message: call.say(noPicture) }] };
    // The comparison uses the name as this request's language shows it. Sending it back unchanged
    // thus keeps the other languages' versions, which `same` would overwrite.
    if (written && written !== call.say(account.name)) account.name = same(written);
    // The city id is the second element of the array; a value of another shape leaves the city as
    // it was.
    if (Array.isArray(place)) account.cityId = Number(place[1]);
    // Unlike name and place, a missing part counts here: no `takes_calls`, `0` and `false` all
    // switch calls off.
    account.takesCalls = Boolean(takesCalls);
    // The upload is kept only now, after the checks, so a refused form stores no picture.
    if (photo) account.avatar = `upload/${keepUpload(call, photo)}`;
    return { ok: 1, avatar: pictureOf(call, account) };
  },

  /** Receives the result of the identity check. */
  verify(call) {
    const account = me(call);
    // Without `data` the fallback `{}` has no status, and the account stays as it is.
    const { status } = JSON.parse(String(call.body.data ?? '{}')) as { status?: string };
    if (account && status === 'completed') account.isVerified = true;
    return { ok: 1 };
  },
};
