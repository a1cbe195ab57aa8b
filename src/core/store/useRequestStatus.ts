import { shallowEqual, useSelector } from 'react-redux';
import {
  selectError,
  selectErrorStatus,
  selectIsError,
  selectIsLoading,
  selectIsSuccess,
} from './appSelectors';

type State = Parameters<typeof selectIsLoading>[0];

/**
 * What has become of a request: `useRequestStatus(fetchAsset.request, assetId)`. Without the second argument all
 * requests of the type count; with one that has no value yet, none does.
 */
export function useRequestStatus({ type }: { type: string }, ...about: [id: string | undefined] | []) {
  const [id] = about;
  return useSelector((state: State) => {
    const isAsked = !about.length || !!id;
    return {
      isLoading: isAsked && selectIsLoading(state, type, id),
      isSuccess: isAsked && selectIsSuccess(state, type, id),
      isError: isAsked && selectIsError(state, type, id),
      /** A text to show; kept while the request is repeated. */
      error: isAsked ? selectError(state, type, id) : undefined,
      errorStatus: isAsked ? selectErrorStatus(state, type, id) : undefined,
    };
  }, shallowEqual);
}
