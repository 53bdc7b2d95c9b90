/*
 * Builds the menu of a seller's page and runs what is chosen in it. Writing a message or a review
 * opens a screen through `openSignedIn`; calling opens a second sheet with the seller's contacts.
 * The chosen contact is turned into an address and opened, and a failure ends in an error overlay.
 * The caller has to attach the returned ref to a sheet, or choosing "call" does nothing.
 */
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import type { SellerData } from '@/api/endpoints/UserInfoPageData';
import type { Id } from '@/api/replies';
import { openAddress } from '@/platform/openAddress';
import { useOpenSignedIn } from '@/routing/useOpenSignedIn';
import { useAppDispatch } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import type { KButtonType } from '@/ui/buttons/KButton';
import { kActionSheetRef } from '@/ui/sheets/sheetRefs';
import { getContactAddress } from './getContactAddress';

type Action = { title: string; type: KButtonType; act: () => void };

/** The actions on a seller's page: write, call, review. `userId` is the id in the route's parameters. */
export function useUserInfoActions(user: SellerData | undefined, userId: Id) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const openSignedIn = useOpenSignedIn();
  // Separate from the shared `kActionSheetRef`, which shows the menu from which this sheet is
  // opened.
  const kCallActionSheetRef: typeof kActionSheetRef = useRef(null);
  const { show_msg: takesMessages, callList } = user ?? {};

  const seller = { isBusinessUser: true, userId };

  const writeMessage = () => openSignedIn('SendMessageScreen', { params: { userId, item: { user } } }, seller);

  const writeReview = () => openSignedIn('WriteReviewScreen', { id: userId }, seller);

  const call = (contact: string) => {
    const address = getContactAddress(contact);
    // A contact that gives no address ends here, without a message.
    if (!address) return;
    openAddress(address).catch(() => {
      // The address decides the text: one that starts with "tel:" reports a failed call, any other
      // an app that couldn't be launched.
      const title = t(address.startsWith('tel:') ? 'error_cannot_call' : 'error_cannot_launch_app');
      dispatch(openMessageOverlay({ title, type: 'error' }));
    });
  };

  const chooseContact = (contacts: string[]) =>
    kCallActionSheetRef.current?.open({
      options: contacts.map((title) => ({ title, type: 'secondary' })),
      // The sheet reports only an index, so the options must keep the order of `contacts`.
      onSelect: (index) => call(contacts[index]),
    });

  // Until `user` is loaded, both conditions fail and only the review is offered.
  const actions: Action[] = [
    ...(takesMessages ? [{ title: t('message'), type: 'primary', act: writeMessage } as const] : []),
    ...(callList ? [{ title: t('call'), type: 'secondary', act: () => chooseContact(callList) } as const] : []),
    { title: t('write_review'), type: 'secondary', act: writeReview },
  ];

  return {
    kCallActionSheetRef,
    renderKebabActions: () =>
      kActionSheetRef.current?.open({ options: actions, onSelect: (index) => actions[index].act() }),
  };
}
