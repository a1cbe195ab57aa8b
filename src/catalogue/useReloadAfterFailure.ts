import { useStore } from 'react-redux';
import type { Action } from 'redux';
import { useRepeat } from '@/common/useRepeat';
import { useIsInTouch } from '@/core/settings/useIsInTouch';
import { selectIsError } from '@/core/store/appSelectors';

/** For what is otherwise loaded only once, and may have failed before the component came: asks until it is there. */
export function useReloadAfterFailure(request: Action, id: string | undefined) {
  const { dispatch, getState } = useStore<Parameters<typeof selectIsError>[0]>();
  const isInTouch = useIsInTouch();
  const reload = () => {
    // Not by the last render: another component may have asked since.
    if (id && selectIsError(getState(), request.type, id)) dispatch(request);
  };
  useRepeat(reload, isInTouch && id);
}
