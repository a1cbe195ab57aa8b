import { useSelector } from 'react-redux';
import { selectProfilesLength, selectProfilesLimit } from '@/core/user/selectors';

/** Whether no further profile may be added; so it is too while limit or profiles are unknown. */
export function useCheckForProfileLimit() {
  const limit = useSelector(selectProfilesLimit);
  const count = useSelector(selectProfilesLength);
  return !limit || count === undefined || count >= limit;
}
