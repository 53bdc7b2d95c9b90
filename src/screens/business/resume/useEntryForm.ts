import { useRef } from 'react';
import { resumeApi, useGetResumeQuery } from '@/api/endpoints/resume';
import type { ResumeData } from '@/api/endpoints/ResumeData';
import { readAfresh } from '@/api/readAfresh';
import type { Id, ServerReply } from '@/api/replies';
import { useRouteParams } from '@/routing/useRouteParams';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getUserId } from '@/store/userSlice';
import { useResumeForm } from './useResumeForm';

type Save = (request: { params: { id: Id }; body: FormData }) => PromiseLike<{ data?: ServerReply; error?: unknown }>;

/**
 * Saves an entry of the resume. Whether a first try without an answer has made a new one, the resume tells: the next try
 * then saves into that.
 */
export function useEntryForm(list: 'jobs' | 'education' | 'languages', save: Save) {
  const { id } = useRouteParams<'UserResumeWorkExperienceEditScreen'>();
  const dispatch = useAppDispatch();
  const argument = { userId: useAppSelector(({ user }) => getUserId(user)) ?? '' };
  const { getResume } = resumeApi.endpoints;
  const entry = useRef<{ id: Id; isOpen?: boolean; known?: Id[] }>({ id });
  // What stands there before the first try.
  useGetResumeQuery(argument, { skip: !!id, refetchOnMountOrArgChange: true });

  const getIds = ({ [list]: entries = [] }: ResumeData = {}) => entries.map((row) => row.id);

  const settle = async () => {
    const { known, isOpen } = entry.current;
    if (entry.current.id || (known && !isOpen)) return undefined;
    const read = known ? readAfresh(getResume, argument) : getResume.initiate(argument, { subscribe: false });
    const { data, error } = await dispatch(read);
    if (error) return error;
    const ids = getIds(data);
    if (!known) entry.current.known = ids;
    else if (ids.length === known.length + 1) entry.current.id = ids.find((one) => !known.includes(one)) ?? 0;
    return undefined;
  };

  return useResumeForm(async (body) => {
    const error = await settle();
    if (error) return { error };
    const answer = await save({ params: { id: entry.current.id }, body });
    entry.current.isOpen = !!answer.error;
    return answer;
  });
}
