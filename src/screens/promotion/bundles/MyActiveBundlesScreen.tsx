/*
 * Shows the shared bundle list, fixed to the active status.
 */
import { BundlesStatusEnum } from '@/common/enums';
import { MyBundlesListScreen } from './MyBundlesListScreen';

export default function MyActiveBundlesScreen() {
  return <MyBundlesListScreen status={BundlesStatusEnum.ACTIVE} />;
}
