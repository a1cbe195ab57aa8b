import { useSelector } from 'react-redux';
import { useReloadAfterFailure } from '@/catalogue/useReloadAfterFailure';
import {
  fetchAvailableInterests,
  fetchAvailableInterestsId,
  fetchMenuWithInterests,
  fetchMenuWithInterestsId,
} from '@/core/settings/actions';
import { selectCurrentProfile, selectCurrentProfileInterests } from '@/core/user/selectors';

/** Without its own menu a child would keep the one for everybody, and that with nothing of its interests. */
export function useMissingMenu() {
  const interests = useSelector(selectCurrentProfileInterests);
  const hasProfile = !!useSelector(selectCurrentProfile);
  useReloadAfterFailure(
    fetchMenuWithInterests.request(interests),
    hasProfile ? fetchMenuWithInterestsId : undefined,
  );
  useReloadAfterFailure(fetchAvailableInterests.request(), fetchAvailableInterestsId);
}
