/*
 * Puts together the data of an account's own profile page: personal details, the business card if
 * there is one, and the rows of the menu. The person comes from `me`, the public details from
 * `sellerOf` and the menu from `accountMenus`, whose texts are put into the language of the call.
 */
import { adsOf } from '../ads/cards';
import { accountMenus, accountTypes } from '../catalogue/accountMenu';
import type { Call, Service, Texts } from '../common/call';
import type { Account as Person } from '../common/state';
import { money } from '../common/written';
import { me } from '../people/me';
import { sellerOf } from '../people/userCard';
import { prolong } from './Plans';

const texts = {
  ads: ['My ads', 'Мои объявления', 'Իմ հայտարարությունները'],
  active: ['Active', 'Активных', 'Ակտիվ'],
  accountType: ['Account type', 'Тип аккаунта', 'Հաշվի տեսակը'],
  change: ['Change', 'Изменить', 'Փոխել'],
} satisfies Record<string, Texts>;

/**
 * The first row of the menu. It is built here because its title contains a count, whereas the
 * other rows come from the catalogue.
 */
const adsCard = (call: Call, { id }: Person) => ({
  key: 'ads',
  label: call.say(texts.ads),
  title: `${call.say(texts.active)}: ${adsOf(call, id).length}`,
});

/** The part of the service User that is about an account's own pages. */
export const Account: Service = {
  getProfileData(call) {
    const account = me(call);
    // Without an account there is no page to show, so the app is told to sign out.
    if (!account) return { logout: 1 };
    const { say } = call;
    // Bundles outlast the plan: private accounts with one get the menu of professionals, which leads to them.
    const hasBundle = account.bundles.some(({ expires }) => expires > Date.now());
    // For a business, the picture is sent as the logo in `businessData` and left empty in the
    // personal part. `card` keeps the remaining fields, among them the separate marks for a
    // verified person and a verified business.
    const { name, avatar, rating = 0, isBusinessUser, ...card } = sellerOf(call, account);
    // The menu is chosen by account type, and a bundle counts only for type 0: that type with a
    // running bundle gets menu 1, without one menu 0, while type 2 keeps menu 2. The wallet row
    // shows the balance in place of its catalogue title.
    return {
      personalData: {
        id: account.id,
        name,
        avatar: isBusinessUser ? '' : avatar,
        rating,
        isVerified: card.isVerified,
        accountType: account.accountType,
        accountTypeData: {
          key: 'account_type',
          label: say(texts.accountType),
          title: say(accountTypes[account.accountType]),
          upgrade_text: say(isBusinessUser ? prolong : texts.change),
          eligible_for_extension: isBusinessUser,
        },
        unreadNotificationsCount: account.notifications.filter(({ isRead }) => !isRead).length,
        verification_status: card.verification_status,
      },
      ...(isBusinessUser && { businessData: { name, logo: avatar, isVerified: card.business_verified } }),
      businessSettingsTitle: say(texts.accountType),
      accountData: [
        adsCard(call, account),
        ...accountMenus[account.accountType || Number(hasBundle)].map(
          ({ options, label, title, action_button: link, ...section }) => ({
            ...section,
            label: label && say(label),
            title: section.key === 'wallet' ? money(account.wallet.balance) : title && say(title),
            action_button: link && say(link),
            options: options?.map((row) => ({ ...row, title: say(row.title) })),
          }),
        ),
      ],
    };
  },
};
