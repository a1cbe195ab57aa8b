import { takeEvery } from 'redux-saga/effects';
import { call, select } from '@/core/store/effects';
import { setCurrentProfile, viewerChanged } from '@/core/user/actions';
import { selectCurrentProfileUuid } from '@/core/user/selectors';
import { secureStorage } from '@/platform/storage';
import { TokenValues } from './client/storageKeys';

/** The feed ends the session of a member who has gone, also while its tab isn't open. */
function* leaveAsFormerMember({ type, payload }: { type: string; payload: unknown }) {
  const hasAccountChanged = type === viewerChanged.type && payload === 'account';
  const currentMember = yield* select(selectCurrentProfileUuid);
  if (!hasAccountChanged && !currentMember) return;
  yield* call(leave, currentMember);
}

async function leave(currentMember: string | undefined) {
  try {
    if (!(await secureStorage.getItem(TokenValues.LOCAL_REFRESH_TOKEN))) return;
    const { leaveCommunity } = await import('./client/leaveCommunity');
    await leaveCommunity(currentMember);
  } catch {
    // The next member's start removes what is left.
  }
}

export function* communitySaga() {
  yield takeEvery([setCurrentProfile.success.type, viewerChanged.type], leaveAsFormerMember);
}
