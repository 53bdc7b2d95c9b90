import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import { createPhotoTasks } from '@/forms/pictures/createPhotoTasks';
import type { GeoPoint } from '@/screens/ad/maps/mapRegions';
import type { ItemDraft } from '@/store/itemSlice';
import type { PostingStep } from '../PostingStep';
import { isUnposted } from '../submitParts';
import type { FormValues } from './attributes';
import { type AdPhoto, withOnlyOptions } from './readDefinition';

/** A document picked in this form. `replaced` is the value before it; for `isLost` see `AdPhoto`. */
export type AdDocument = { uri?: string; isUploading?: boolean; isLost?: boolean; replaced?: unknown };

export type AdFormState = {
  /** Identifies an unposted ad, also if people continue its draft. Each form of a posted ad has a new one. */
  id: number;
  /** The state of the request for `info`. */
  stage: 'loading' | 'failed' | 'done';
  step: PostingStep;
  /** The server's definition of the form; choices change the options of other rows in it. */
  info?: ItemAddInfo;
  values: FormValues;
  /** The values that the server has of this ad, and any later ones that it may have. */
  serverValues: readonly FormValues[];
  /** The values that the form opened with. Removed once it is known whether the server made their title. */
  openedWith?: FormValues;
  /** The server's last title: it may be replaced when other values change, unlike one that people have written. */
  madeTitle?: string;
  /** Names of the values that the server refused, until they change. */
  refused: readonly string[];
  /** In the order in which they were picked, with those that are being uploaded. */
  photos: readonly AdPhoto[];
  removedPhotoIds: readonly Id[];
  /** Resolves when the person's contacts are reloaded. */
  readingContacts?: Promise<void>;
  /** By the name of their attribute. */
  documents: Readonly<Record<string, AdDocument>>;
  purchaseMethod?: ItemAddInfo['purchaseMethod'];
  /** The models of the chosen brand, by name. */
  models?: Record<string, Id>;
  /** Names of the values that were filled in by a VIN: they are locked until that VIN changes. */
  filledByVin: readonly string[];
  lastVin: string;
  regionPoint?: GeoPoint;
  /** The id of the copy, once there was a preview. */
  dp?: Id;
  /** What the copy was made of. Removed once the form has been filled from the copy. */
  copied?: Pick<AdFormState, 'values' | 'photos'>;
  /** Whether something was entered that neither the server nor `keepChanges` has. */
  hasEntries: boolean;
  /** This form's draft, as it is stored on this phone. */
  draft?: ItemDraft;
  /** For a draft from My Ads: what `keepChanges` has kept of this form. */
  keptChanges?: object;
};

type Change = Partial<AdFormState>;

/** The state of one ad form, with the timers and requests of its rows. */
export function createAdForm(step: PostingStep) {
  let state: AdFormState = {
    id: (isUnposted(step) && Number(step.editId)) || Date.now(),
    stage: 'loading',
    step,
    values: {},
    serverValues: [],
    refused: [],
    photos: [],
    removedPhotoIds: [],
    documents: {},
    filledByVin: [],
    lastVin: '',
    hasEntries: false,
  };
  const listeners = new Set<() => void>();
  const timers = new Map<string, ReturnType<typeof setTimeout>>();
  const latestRequests = new Map<string, number>();
  let lastRequestId = 0;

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

    /** Stores values that people enter; they no longer count as refused, nor as filled in by a VIN. */
    setValues: (values: FormValues) =>
      change((current) => ({
        values: { ...current.values, ...values },
        refused: current.refused.filter((name) => !(name in values)),
        filledByVin: current.filledByVin.filter((name) => !(name in values)),
        // Once the ad is sent, a late upload doesn't count as an entry.
        hasEntries: current.hasEntries || !current.copied,
      })),

    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },

    /** Runs a task half a second after the last call for it. */
    later(task: string, run: () => void) {
      drop(task);
      timers.set(task, setTimeout(run, 500));
    },
    drop,
    dropAll: () => [...timers.keys()].forEach(drop),

    /** Where addresses are on the map, also in towns that were chosen before: see `moveAddress`. */
    points: new Map<string, unknown>(),

    /** The photos and documents that are being uploaded. */
    photoTasks: createPhotoTasks(),

    /** By attribute id: the number of the request that its options came from. */
    answered: new Map<string, number>(),

    /**
     * Sends a request for a field. Its reply counts only if the field hasn't sent another one meanwhile: a slow, older
     * reply must not overwrite a newer one.
     */
    async ask<Reply>(field: string, request: () => PromiseLike<{ data?: Reply; error?: unknown }>) {
      const requestId = (lastRequestId += 1);
      latestRequests.set(field, requestId);
      const { data, error } = await request();
      return latestRequests.get(field) === requestId ? { data, error, requestId } : undefined;
    },
  };
}

export type AdForm = ReturnType<typeof createAdForm>;
