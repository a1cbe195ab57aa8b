import { pauseAfter } from '@/common/pauseAfter';
import { wait } from '@/common/wait';
import { hasFailed, isRefusal, type NotDone } from './CXFeedResponse';

/** Asks again, with growing pauses, until the service has said yes or no. */
export async function untilAnswered<Answer extends object>(ask: () => Promise<Answer | NotDone>) {
  for (let failures = 1; ; failures++) {
    const outcome = await ask();
    if (!hasFailed(outcome) || isRefusal(outcome)) return outcome;
    await wait(pauseAfter(failures));
  }
}
