/*
 * Hands out the stored user record together with a way to ask for it anew. The request goes out as
 * a dispatched action and the record is read by a selector, so a caller of `refresh` has nothing
 * to await.
 */
import { useCallback, useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { selectIsOnline } from '@/core/settings/selectors';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { fetchUserDetails } from '@/core/user/actions';
import { selectFirebaseUserId, selectUserCanRequestApi, selectUserDetails } from '@/core/user/selectors';

/** The user's record, asked for again at once and whenever `refresh` is called. */
export function useUserData() {
  const dispatch = useDispatch();
  const details = useSelector(selectUserDetails);
  const userUid = useSelector(selectFirebaseUserId);
  const { isLoading } = useRequestStatus(fetchUserDetails.request);
  const isOnline = useSelector(selectIsOnline);
  const canRequest = useSelector(selectUserCanRequestApi) && isOnline;

  const refresh = useCallback(() => {
    // Does nothing while offline or not yet allowed to ask.
    if (canRequest) dispatch(fetchUserDetails.request({ userUid }));
  }, [canRequest, userUid, dispatch]);

  // A change of user or of `canRequest` makes a new `refresh`, which runs this again.
  useEffect(refresh, [refresh]);

  return [details, refresh, isLoading] as const;
}
