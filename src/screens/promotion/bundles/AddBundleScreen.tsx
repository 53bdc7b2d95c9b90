/*
 * Loads the bundle form and the app's start data, and joins the two queries into one request for
 * RequestPage.
 */
import { useGetAppInitQuery } from '@/api/endpoints/app';
import { useGetAddBundleFormQuery } from '@/api/endpoints/bundles';
import { RequestPage } from '@/frames/RequestPage';
import { languages } from '@/i18n/languages';
import { useAppSelector } from '@/store/hooks';
import { BundlePurchase } from './BundlePurchase';

/** Sells a bundle: a number of ads, republishes and renewals in one category, paid in advance. */
export default function AddBundleScreen() {
  const language = useAppSelector(({ user }) => user.language);
  // The form is requested by the language's position in the list; an unknown language gives -1.
  const index = languages.findIndex(({ code }) => code === language);
  const form = useGetAddBundleFormQuery(index, { refetchOnMountOrArgChange: true });
  const appInit = useGetAppInitQuery({});

  // The data stays empty until both queries have answered, so BundlePurchase doesn't start without
  // categories data.
  const request = {
    data: appInit.data && form.data,
    isFetching: form.isFetching || appInit.isFetching,
    // A retry skips the start data if it's already there.
    refetch: () => {
      form.refetch();
      if (!appInit.data) appInit.refetch();
    },
  };

  return (
    <RequestPage back="close" request={request}>
      {(data) => <BundlePurchase form={data} categories={appInit.data?.categories} />}
    </RequestPage>
  );
}
