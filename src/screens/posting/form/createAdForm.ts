import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import type { GeoPoint } from '@/screens/ad/maps/mapRegions';
import type { ItemDraft } from '@/store/itemSlice';
import type { PostingStep } from '../PostingStep';
import type { FormValues } from './attributes';
import { type AdPhoto, withOnlyOptions } from './readDescription';

/** A paper that was uploaded while the form is open. */
export type AdDocument = { uri?: string; isUploading?: boolean };

export type AdFormState = {
  /** An ad is the same one whatever is changed in it, also once it is gone on with from its draft. */
  id: number;
  /** Of the request for the description. */
  stage: 'loading' | 'failed' | 'done';
  step: PostingStep;
  /** The server's description; choices rewrite the options of other rows in it. */
  info?: ItemAddInfo;
  values: FormValues;
  /** The values that the form opened with, until the server has told whether their title was one of its own. */
  openedWith?: FormValues;
  /** The title that the server made: it follows the other values, unlike one that somebody wrote. */
  madeTitle?: string;
  /** Names of the values that the server refused, until they change. */
  refused: readonly string[];
  photos: readonly AdPhoto[];
  removedPhotoIds: readonly Id[];
  uploads: number;
  /** Ends with the uploads of the photos that an ad brings along from another category. */
  copying?: Promise<void>;
  /** Ends once the person's contacts stand in the form as they are now. */
  readingContacts?: Promise<void>;
  /** By the name of their attribute. */
  documents: Readonly<Record<string, AdDocument>>;
  purchaseMethod?: ItemAddInfo['purchaseMethod'];
  /** The models of the chosen brand, by name. */
  models?: Record<string, Id>;
  /** Names of the values that the look-up of a VIN filled: they are locked until that VIN changes. */
  filledByVin: readonly string[];
  lastVin: string;
  regionPoint?: GeoPoint;
  /** The server's copy of the ad, after a first stage. */
  dp?: Id;
  /** What this copy was made of. It takes the place of that in the form, once, after the preview. */
  copied?: Pick<AdFormState, 'values' | 'photos'>;
  /** Whether something was entered that the server doesn't have. */
  hasEntries: boolean;
  /** What this phone keeps of the form. */
  draft?: ItemDraft;
};

type Change = Partial<AdFormState>;

/** One ad form: what it holds, and the requests that its rows have under way. */
export function createAdForm(step: PostingStep) {
  let state: AdFormState = {
    id: Date.now(),
    stage: 'loading',
    step,
    values: {},
    refused: [],
    photos: [],
    removedPhotoIds: [],
    uploads: 0,
    documents: {},
    filledByVin: [],
    lastVin: '',
    hasEntries: false,
  };
  const listeners = new Set<() => void>();
  const timers = new Map<string, ReturnType<typeof setTimeout>>();
  const questions = new Map<string, number>();
  let lastQuestion = 0;

  const change = (next: Change | ((state: AdFormState) => Change)) => {
    const changed = { ...state, ...(typeof next === 'function' ? next(state) : next) };
    state = { ...changed, values: withOnlyOptions(changed.info, changed.values) };
    for (const listener of listeners) listener();
  };

  const drop = (task: string) => {
    clearTimeout(timers.get(task));
    timers.delete(task);
  };

  return {
    get: () => state,
    change,

    /** Lays what somebody enters over the other values; what changes is no longer marked as refused. */
    setValues: (values: FormValues) =>
      change((current) => ({
        values: { ...current.values, ...values },
        refused: current.refused.filter((name) => !(name in values)),
        // An upload may end when the ad is on its way already.
        hasEntries: current.hasEntries || !current.copied,
      })),

    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },

    /** Runs a task once nobody has asked for it for half a second. */
    later(task: string, run: () => void) {
      drop(task);
      timers.set(task, setTimeout(run, 500));
    },
    drop,
    dropAll: () => [...timers.keys()].forEach(drop),

    /** The question after which each attribute got its options, by id. */
    answered: new Map<string, number>(),

    /**
     * Sends a request for a field. Its reply counts only if the field hasn't asked again meanwhile: a slow older one must
     * not overwrite a newer one.
     */
    async ask<Reply>(field: string, request: () => PromiseLike<{ data?: Reply }>) {
      const question = (lastQuestion += 1);
      questions.set(field, question);
      const { data } = await request();
      return questions.get(field) === question ? { data, question } : undefined;
    },
  };
}

export type AdForm = ReturnType<typeof createAdForm>;
