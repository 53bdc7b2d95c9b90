import { useAppSelector } from './hooks';

type ReadableEndpoint = { select: (argument: any) => (state: any) => { status: string } };

/** Whether any request of this endpoint is under way for the argument. No screen uses it yet. */
export const useQueryLoadingState = (endpoint: ReadableEndpoint, argument: object = {}) =>
  useAppSelector((state) => endpoint.select(argument)(state).status === 'pending');
