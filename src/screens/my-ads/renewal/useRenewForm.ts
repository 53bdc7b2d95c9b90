import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ItemRenewForm } from '@/api/endpoints/ItemRenewForm';
import { useLazyGetItemRenewFormQuery } from '@/api/endpoints/myItems';
import { isIndividual } from '@/screens/wallet/terms/isIndividual';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import type { RenewArgs } from '@/ui/sheets/sheetRefs';
import { useIsSheetOpen } from '@/ui/sheets/SheetContent';
import { findRefusal, readRenewChoices } from './renewRules';

/** In ms: how long people can read the error before the sheet closes. */
const READING_TIME = 1000;

type Choices = Omit<Parameters<ReturnType<typeof useLazyGetItemRenewFormQuery>[0]>[0], 'id'>;

/** The server's renewal offer for an ad, and the choices made so far. Each choice loads a new offer. */
export function useRenewForm({ item, savedRenewalCount, savedAutoRenewIndex = 0 }: RenewArgs, close: () => void) {
  const dispatch = useAppDispatch();
  const isOpen = useIsSheetOpen();
  const isForIndividual = useAppSelector(({ user }) => isIndividual(user));
  const [getForm, { isFetching }] = useLazyGetItemRenewFormQuery();
  const [form, setForm] = useState<ItemRenewForm>();
  const [isUnanswered, setIsUnanswered] = useState(false);
  const [refusal, setRefusal] = useState<string>();
  const [position, setPosition] = useState(savedAutoRenewIndex);
  const [count, setCount] = useState(savedRenewalCount ? `${savedRenewalCount}` : undefined);
  const [hasNotice, setHasNotice] = useState(false);
  const lastRequest = useRef(0);

  /** Loads the offer for these choices. Only the answer to the latest request counts. */
  const ask = async (choices: Choices, onAnswer?: (answer?: ItemRenewForm) => void) => {
    const requestId = (lastRequest.current += 1);
    const { data, isError } = await getForm({ id: item.id, ...choices });
    if (requestId !== lastRequest.current) return;

    const reason = isError || !data ? undefined : findRefusal(data);
    const answer = isError || reason ? undefined : data;
    setForm(answer);
    setIsUnanswered(isError);
    setRefusal(reason);
    onAnswer?.(answer);
  };

  const open = () =>
    ask({ repeat: position || '', renew_count: count ?? '' }, (answer) => {
      if (answer?.infoData?.republishText) setHasNotice(true);
      if (position && !count) setCount(readRenewChoices(answer).proposedCount);
    });

  const openFirst = useEffectEvent(() => void open());
  useEffect(() => {
    if (isOpen) openFirst();
  }, [isOpen]);

  const leave = useEffectEvent(close);
  useEffect(() => {
    if (!refusal) return;
    dispatch(openMessageOverlay({ title: refusal, type: 'error' }));
    const timer = setTimeout(() => leave(), READING_TIME);
    return () => clearTimeout(timer);
  }, [refusal, dispatch]);

  const { repeatValues } = readRenewChoices(form);

  return {
    form,
    position,
    /** Undefined until one was chosen. */
    count,
    isForIndividual,
    /** Whether the sheet suggests republishing or another account type instead. */
    hasNotice,
    isFetching,
    hasFailed: isUnanswered && !isFetching,
    tryAgain: open,
    /** Reloads the offer for the current choices. If that fails, the old one stays. */
    reload: async () => {
      const requestId = lastRequest.current;
      const choices = { repeat: repeatValues[position] ?? '', renew_count: count ?? '' };
      const { data, error } = await getForm({ id: item.id, ...choices });
      if (!error && !data?.error && requestId === lastRequest.current) setForm(data);
      return { error };
    },

    chooseRepeat: (next: number) => {
      if (isForIndividual) return setHasNotice(next !== 0);
      if (next === position) return;
      setPosition(next);
      return ask({ repeat: repeatValues[next], use_max_renew_count: 1 }, (answer) => {
        const { proposedCount, hasNoCount } = readRenewChoices(answer);
        setCount(proposedCount);
        setHasNotice(hasNoCount || !!answer?.infoData?.republishText);
      });
    },

    chooseCount: (next: string) => {
      setCount(next);
      return ask({ repeat: repeatValues[position] ?? '', renew_count: next });
    },

    /** Switches automatic renewal off, for accounts that don't have it. */
    dropRepeat: async () => {
      await ask({});
      setPosition(0);
      setCount(undefined);
    },
  };
}
