import type { Id } from '@/api/replies';
import { attributesOf, idOf, isChosen } from '../attributes';
import type { AdForm } from '../createAdForm';
import { chainRequest, loadDependentOptions } from '../loadDependentOptions';

/**
 * An engine limits the options of other fields. If a VIN has filled it in, loads these options, and again after each
 * choice that may change them.
 */
export function watchEngine(form: AdForm) {
  let lastRequest = '';
  return form.subscribe(() => {
    const state = form.get();
    const engine = attributesOf(state.info).find(
      ({ name, type, chain }) => name === 'engine_type' && type === 'dropdown' && chain,
    );
    const isLocked = !!state.lastVin && state.filledByVin.includes('engine_type') && isChosen(state.values.engine_type);
    const id = idOf(state.values.engine_type) as Id;
    const request = engine && isLocked ? JSON.stringify(chainRequest(state, engine, id)) : '';
    if (request === lastRequest) return;
    lastRequest = request;
    if (engine && request) loadDependentOptions(form, engine, id);
  });
}
