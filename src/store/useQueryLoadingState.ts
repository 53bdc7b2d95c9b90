import { useAppSelector } from './hooks';

type ReadableEndpoint = { select: (argument: any) => (state: any) => { status: string } };

/** Whether a request of this endpoint is under way for the argument, whoever asked for it. No screen uses it yet. */
export const useQueryLoadingState = (endpoint: ReadableEndpoint, argument: object = {}) =>
  useAppSelector((state) => endpoint.select(argument)(state).status === 'pending');
