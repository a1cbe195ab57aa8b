import { push } from '@/platform/push';
import type { FeedMember } from '../client/CXFeedClient';
import { hasFailed } from '../client/CXFeedResponse';
import { initMyClient } from '../client/initMyClient';
import { untilAnswered } from '../client/untilAnswered';
import { keepRegistered } from './keepRegistered';

/** Tells a member what concerns them, also before they open the community. Gives the function that ends it. */
export function receiveMessages(member: FeedMember) {
  const client = initMyClient();
  let stop = () => {};

  async function start() {
    if (!(await push.requestPermission())) return;
    await client.enter(member);
    // Who has never been in the community is refused: they have no name there.
    if (hasFailed(await untilAnswered(() => client.signIn()))) return;
    stop = keepRegistered(client, member.userUniqueId);
  }
  start().catch(() => {});

  return () => {
    client.end();
    stop();
  };
}
