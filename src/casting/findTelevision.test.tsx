/*
 * Checks that play, pressed while a session from before a restart is still being found, loads the
 * film on the television once and opens no further route.
 */
import { useMoveToPlayer } from '@/catalogue/moves/useMoveToPlayer';
import { navigationRef } from '@/core/navigation/navigationRef';
import { fakeCast } from '@/platform/cast/fake';
import { backend, findPlayable, renderPlayerScreen, settle } from '@/player/renderInPlayer';
import { noteCasting } from './hasCast';

test('what is pressed right after a restart goes to the television that plays on', async () => {
  backend.reset();
  fakeCast.findDevices();
  fakeCast.connect();
  // Without this stored note, the search for a television ends before it looks for a session.
  await noteCasting();
  let play: ReturnType<typeof useMoveToPlayer> | undefined;
  await renderPlayerScreen(() => {
    play = useMoveToPlayer();
    return null;
  }, {});
  const before = navigationRef.getRootState()?.routes.length;
  play?.(await findPlayable('the-last-ferry-north'));
  await settle();
  expect(fakeCast.sent('loadMedia')).toHaveLength(1);
  expect(navigationRef.getRootState()?.routes).toHaveLength(before ?? 0);
});
