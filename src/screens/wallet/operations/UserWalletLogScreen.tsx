import { useTranslation } from 'react-i18next';
import { walletApi } from '@/api/endpoints/wallet';
import { EmptyElement } from '@/frames/EmptyElement';
import { PagedList } from '@/frames/paging/PagedList';
import { usePagedList } from '@/frames/paging/usePagedList';
import { emptyIfMessage } from '../emptyIfMessage';
import { EmptyOperationsIcon } from './EmptyOperationsIcon';
import { WalletLogRow } from './WalletLogRow';

/** All that has gone into the wallet and out of it. */
export default function UserWalletLogScreen() {
  const list = usePagedList(walletApi.endpoints.getWalletLog, {
    // A top-up and its bonus have the same id, so rows have no key.
    rowKey: null,
    // Only the first page tells whether there are more; after it, an empty page ends the list.
    isLast: ({ isLastPage }, { pg }) => pg === 1 && !!Number(isLastPage),
  });

  return (
    <PagedList
      list={emptyIfMessage(list)}
      renderItem={({ item }) => <WalletLogRow {...item} />}
      empty={<EmptyWalletLog />}
    />
  );
}

function EmptyWalletLog() {
  const { t } = useTranslation();

  return (
    <EmptyElement
      icon={<EmptyOperationsIcon />}
      title={t('empty_wallet_operations_title')}
      description={t('empty_wallet_operations_description')}
    />
  );
}
