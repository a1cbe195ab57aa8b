import type { Task } from 'redux-saga';
import { cancel, delay, fork, take } from 'redux-saga/effects';
import { selectIsCorvexEnabled } from '@/core/settings/selectors';
import { call, select } from '@/core/store/effects';
import { selectCurrentProfileUuid, selectMayUseCommunity, selectUserLoggedIn } from '@/core/user/selectors';
import { buildSettings } from '@/platform/buildSettings';
import { secureStorage } from '@/platform/storage';
import type { FeedMember } from './client/CXFeedClient';
import { TokenValues } from './client/storageKeys';

type State = Parameters<typeof selectIsCorvexEnabled>[0] & Parameters<typeof selectUserLoggedIn>[0];

/** Milliseconds: the first page comes first, and who only passes through isn't signed in. */
const QUIET = 3000;
const NOBODY = '';

/** Nothing while an account's viewer hasn't said who they are. */
const selectMember = (state: State) => (selectUserLoggedIn(state) ? selectCurrentProfileUuid(state) : NOBODY);

const selectTakesPart = (state: State) => !!selectIsCorvexEnabled(state) && selectMayUseCommunity(state);

async function leave(nextMember?: FeedMember) {
  try {
    if (!(await secureStorage.getItem(TokenValues.LOCAL_REFRESH_TOKEN))) return;
    const { leaveCommunity } = await import('./client/leaveCommunity');
    await leaveCommunity(nextMember);
  } catch {
    // The next member's start removes what is left.
  }
}

/** Also while the tab isn't open the session of a former member ends, and the present one is told of mentions. */
function* serveMember(userUniqueId: string) {
  if (userUniqueId === NOBODY) return yield* call(leave);
  const member = { apiKey: buildSettings.CORVEX_KEY, userUniqueId };
  yield* call(leave, member);
  while (!(yield* select(selectTakesPart))) yield take('*');
  yield delay(QUIET);
  let stop = () => {};
  try {
    const { receiveMessages } = yield* call(() => import('./push/receiveMessages'));
    stop = receiveMessages(member);
    yield new Promise(() => {});
  } catch {
    // The tab does it when it is opened.
  } finally {
    stop();
  }
}

export function* communitySaga() {
  let member = yield* select(selectMember);
  let service: Task | undefined;
  while (true) {
    yield take('*');
    const next = yield* select(selectMember);
    if (next === member) continue;
    member = next;
    if (service) yield cancel(service);
    service = member === undefined ? undefined : ((yield fork(serveMember, member)) as Task);
  }
}
