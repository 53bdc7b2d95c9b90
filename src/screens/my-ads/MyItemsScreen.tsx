import { Loading } from '@/frames/Loading';

/** One list of own ads. */
export default function MyItemsScreen() {
  return <Loading />;
}
