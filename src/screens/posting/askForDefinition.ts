import { postingApi } from '@/api/endpoints/posting';
import { reloadQuery } from '@/api/reloadQuery';
import { store } from '@/store/store';
import type { PostingStep } from './PostingStep';

/** Loads the latest definition of a new ad's form. */
export const askForDefinition = ({ categoryId, adType }: PostingStep) =>
  store.dispatch(
    reloadQuery(postingApi.endpoints.getItemAddInfo, { categoryId, ...(adType !== undefined && { adType }) }),
  );
