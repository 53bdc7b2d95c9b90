/*
 * Wraps `useResumeForm` so that retrying a lost creation doesn't add the entry twice. The `entry`
 * ref carries the target id and the doubt from one try to the next.
 */
import { useRef } from 'react';
import { resumeApi, useGetResumeQuery } from '@/api/endpoints/resume';
import { reloadQuery } from '@/api/reloadQuery';
import type { Id, ServerReply } from '@/api/replies';
import { useRouteParams } from '@/routing/useRouteParams';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getUserId } from '@/store/userSlice';
import { useResumeForm } from './useResumeForm';

type Save = (request: { params: { id: Id }; body: FormData }) => PromiseLike<{ data?: ServerReply; error?: unknown }>;

const { getResume } = resumeApi.endpoints;

/**
 * Saves an entry of the resume. If creating one got no answer, the resume shows whether it exists by now; the next try
 * then saves into that entry.
 */
export function useEntryForm(list: 'jobs' | 'education' | 'languages', save: Save) {
  const { id } = useRouteParams<'UserResumeWorkExperienceEditScreen'>();
  const dispatch = useAppDispatch();
  const owner = { userId: useAppSelector(({ user }) => getUserId(user)) ?? '' };
  /** `known` has the entries' ids from before the first try. */
  const entry = useRef<{ id: Id; known?: Id[]; isInDoubt: boolean }>({ id, isInDoubt: !id });
  // Only creating needs the resume, so an existing `id` skips the query.
  const { isError: hasFailed } = useGetResumeQuery(owner, { skip: !!id, refetchOnMountOrArgChange: true });

  const settle = async () => {
    // After a failure or an earlier try, the cache can't show what exists now.
    const isOld = hasFailed || entry.current.known;
    const read = isOld ? reloadQuery(getResume, owner) : getResume.initiate(owner, { subscribe: false });
    const { data, error } = await dispatch(read);
    if (error) return error;
    const ids = (data?.[list] ?? []).map((row) => row.id);
    const { known = ids } = entry.current;
    const added = ids.filter((one) => !known.includes(one));
    // With 4 and 7 known, reading 4, 7 and 9 gives 9 as the target. The first read sets `known`
    // itself, so nothing counts as added and the id stays 0.
    entry.current = { id: added.length === 1 ? added[0] : 0, known, isInDoubt: false };
    return undefined;
  };

  return useResumeForm(async (body) => {
    // If the resume can't be read, nothing is sent.
    const error = entry.current.isInDoubt && (await settle());
    if (error) return { error };
    const answer = await save({ params: { id: entry.current.id }, body });
    // Repeating a change to an existing entry adds nothing, so only a failed creation leaves
    // doubt.
    entry.current.isInDoubt = !entry.current.id && !!answer.error;
    return answer;
  });
}
