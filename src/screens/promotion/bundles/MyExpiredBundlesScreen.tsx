/*
 * Shows the shared bundle list for bundles with the expired status.
 */
import { BundlesStatusEnum } from '@/common/enums';
import { MyBundlesListScreen } from './MyBundlesListScreen';

export default function MyExpiredBundlesScreen() {
  return <MyBundlesListScreen status={BundlesStatusEnum.EXPIRED} />;
}
