import { useCallback, useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { selectIsOnline } from '@/core/settings/selectors';
import { selectIsLoading } from '@/core/store/appSelectors';
import { fetchUserDetails } from '@/core/user/actions';
import { selectFirebaseUserId, selectUserCanRequestApi, selectUserDetails } from '@/core/user/selectors';

const { type } = fetchUserDetails.request;

/** The user's record, asked for again at once and whenever `refresh` is called. */
export function useUserData() {
  const dispatch = useDispatch();
  const details = useSelector(selectUserDetails);
  const userUid = useSelector(selectFirebaseUserId);
  const isLoading = useSelector((state: Parameters<typeof selectIsLoading>[0]) =>
    selectIsLoading(state, type),
  );
  const isOnline = useSelector(selectIsOnline);
  const canRequest = useSelector(selectUserCanRequestApi) && isOnline;

  const refresh = useCallback(() => {
    if (canRequest) dispatch(fetchUserDetails.request({ userUid }));
  }, [canRequest, userUid, dispatch]);

  useEffect(refresh, [refresh]);

  return [details, refresh, isLoading] as const;
}
