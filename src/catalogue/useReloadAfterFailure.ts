import { useSelector, useStore } from 'react-redux';
import type { Action } from 'redux';
import { useRepeat } from '@/common/useRepeat';
import { selectIsOnline } from '@/core/settings/selectors';
import { selectIsError } from '@/core/store/appSelectors';

/** For what is otherwise loaded only once, and may have failed before the component came: asks until it is there. */
export function useReloadAfterFailure(request: Action, id: string | undefined) {
  const { dispatch, getState } = useStore<Parameters<typeof selectIsError>[0]>();
  const isOnline = useSelector(selectIsOnline);
  const reload = () => {
    // Not by the last render: another component may have asked since.
    if (id && selectIsError(getState(), request.type, id)) dispatch(request);
  };
  useRepeat(reload, isOnline && id);
}
