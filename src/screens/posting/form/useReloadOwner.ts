/*
 * Gives the form a function that reloads the employer's data or the resume through withoutVeil and
 * merges the result into the form's info.
 */
import { resumeApi } from '@/api/endpoints/resume';
import { reloadQuery } from '@/api/reloadQuery';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getUserId } from '@/store/userSlice';
import { withoutVeil } from '@/store/withLoadingVeil';
import type { AdForm } from './createAdForm';

/** Reloads what the form shows of the person: the employer's data or the resume. */
export function useReloadOwner(form: AdForm) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ user }) => getUserId(user)) ?? '';
  const { getEmployerInfo, getResume } = resumeApi.endpoints;

  return async () => {
    // An info without an employer, or no info yet, leads to the resume.
    if (form.get().info?.employerInfo) {
      const employerInfo = await withoutVeil(() => dispatch(reloadQuery(getEmployerInfo, { userId })));
      // The updater reads info only after the request, so other changes made to it meanwhile are
      // kept; an empty result changes nothing.
      if (employerInfo) form.change(({ info }) => ({ info: { ...info, employerInfo } }));
    } else {
      const resume = await withoutVeil(() => dispatch(reloadQuery(getResume, { userId })));
      if (resume) form.change(({ info }) => ({ info: { ...info, resume } }));
    }
  };
}
