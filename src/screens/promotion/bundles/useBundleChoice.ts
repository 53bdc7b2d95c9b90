/*
 * Holds the choice for a new bundle and asks the server for prices when it changes. `choose`
 * replaces the choice, the effect sends it, and the reply lands in `prices`, whose sub-categories
 * then help to decide which category is sent next.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import type { AddBundleForm, BundlePrices } from '@/api/endpoints/AddBundleForm';
import type { CategoryTree } from '@/api/endpoints/AppInitData';
import { useUpdateAddBundleParamsMutation } from '@/api/endpoints/bundles';
import type { Id } from '@/api/replies';
import { layoutAnimate } from '@/common/layoutAnimate';
import { useRouteParams } from '@/routing/useRouteParams';
import { categoryOf, changeChoice, startChoice } from './bundleRules';

/** The choices for a new bundle, and the server's prices for them. */
export function useBundleChoice(form: AddBundleForm, categories?: CategoryTree) {
  const { category, subcategory } = useRouteParams<'AddBundleScreen'>() ?? {};
  const [updatePrices, { isLoading, isError }] = useUpdateAddBundleParamsMutation();
  const [choice, setChoice] = useState(() => startChoice(categories, category, subcategory));
  const [prices, setPrices] = useState<BundlePrices>({});
  const [source, setSource] = useState({ form, categories });

  // A new form makes the prices outdated.
  if (source.form !== form || source.categories !== categories) {
    setSource({ form, categories });
    setPrices({});
    if (choice.category === undefined) setChoice(startChoice(categories, category, subcategory));
  }

  const subCategories = prices.sub_categories ?? form.sub_categories;

  // Reads the latest sub-categories without making them a dependency of the effect, so that a
  // reply doesn't cause another request.
  const askPrices = useEffectEvent(() =>
    updatePrices({ params: { ...choice, category: categoryOf(choice, subCategories) } as Record<string, Id> }),
  );

  useEffect(() => {
    if (choice.category === undefined) return;
    // Replies may arrive out of order, so the one for an earlier choice is dropped.
    let isLatest = true;
    askPrices().then(({ data }) => {
      if (!isLatest || !data) return;
      layoutAnimate();
      // Keeps the earlier sub-categories if the reply brings none.
      setPrices(({ sub_categories }) => ({ sub_categories, ...data }));
    });
    return () => {
      isLatest = false;
    };
  }, [choice]);

  return {
    choice,
    prices,
    subCategories,
    isPricing: isLoading,
    hasFailed: isError,
    choose: (name: string, id: Id) => {
      layoutAnimate();
      if (name === 'category') setPrices({});
      setChoice(changeChoice(choice, name, id));
    },
    // The copy is a new object, which makes the effect run again for the same choices.
    askAgain: () => setChoice({ ...choice }),
  };
}
