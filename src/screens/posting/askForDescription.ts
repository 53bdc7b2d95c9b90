import { postingApi } from '@/api/endpoints/posting';
import { readAfresh } from '@/api/readAfresh';
import { store } from '@/store/store';
import type { PostingStep } from './PostingStep';

/** The form of a new ad, as it is now. */
export const askForDescription = ({ categoryId, adType }: PostingStep) =>
  store.dispatch(
    readAfresh(postingApi.endpoints.getItemAddInfo, { categoryId, ...(adType !== undefined && { adType }) }),
  );
