/*
 * Gives the form a function that requests the employer's data or the resume and puts the answer
 * into the form's info.
 */
import { resumeApi } from '@/api/endpoints/resume';
import { fresh } from '@/api/fresh';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getUserId } from '@/store/userSlice';
import type { AdForm } from './createAdForm';

/** Reads again what the form shows of the person: as an employer, or the resume. */
export function useReadOwner(form: AdForm) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ user }) => getUserId(user)) ?? '';
  const { getEmployerInfo, getResume } = resumeApi.endpoints;

  return async () => {
    // Looked up when the function is called, not when the hook runs, so it follows what the form
    // holds by then.
    if (form.get().info?.employerInfo) {
      const { data: employerInfo } = await dispatch(getEmployerInfo.initiate({ userId }, fresh));
      // Merges into the info as it is after the wait; without data, the old employer stays.
      if (employerInfo) form.change(({ info }) => ({ info: { ...info, employerInfo } }));
    } else {
      const { data: resume } = await dispatch(getResume.initiate({ userId }, fresh));
      if (resume) form.change(({ info }) => ({ info: { ...info, resume } }));
    }
  };
}
