import { useEffect } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { selectIsOnline } from '@/core/settings/selectors';
import { selectIsError } from '@/core/store/appSelectors';

interface ListRequest {
  request: { type: string; (): { type: string } };
}

/**
 * For a screen that shows a list which is otherwise loaded only once for each profile: asks again for one whose
 * last load failed, when the screen opens and when the connection returns.
 */
export function useReloadAfterFailure({ request }: ListRequest, id: string) {
  const dispatch = useDispatch();
  const { getState } = useStore<Parameters<typeof selectIsError>[0]>();
  const isOnline = useSelector(selectIsOnline);

  useEffect(() => {
    if (isOnline && selectIsError(getState(), request.type, id)) dispatch(request());
  }, [isOnline, getState, request, id, dispatch]);
}
