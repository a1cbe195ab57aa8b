/*
 * Checks the hook in a player screen whose current episode the test can swap, with scripted
 * backend answers. The start helper hands out the newest result and the swap, and the count of
 * watch requests shows whether the hook asks again or rests.
 */
import { act } from '@testing-library/react-native';
import { useState } from 'react';
import type { Asset } from '@/common/asset';
import { backend, renderPlayerScreen, settle } from '@/player/renderInPlayer';
import { useNextEpisode } from './useNextEpisode';

const asset = (id: string, type: Asset['type'] = 'EPISODE'): Asset => ({ id, type, name: id });

async function start(first: Asset) {
  let next: string | undefined;
  let change = (_: Asset) => {};
  await renderPlayerScreen(() => {
    const [current, setCurrent] = useState(first);
    change = setCurrent;
    next = useNextEpisode(current).nextEpisode?.id;
    return null;
  }, {});
  return { next: () => next, change: (to: Asset) => act(() => change(to)) };
}

const watches = () => backend.received.requests.filter(({ path }) => path.endsWith('/watch')).length;

beforeEach(() => backend.reset());
afterEach(() => jest.useRealTimers());

it('forgets the next episode with the episode that it follows', async () => {
  backend.fail('GET /asset/one/watch', { status: 200, body: { nextAsset: { uuid: 'two' } } });
  backend.fail('GET /asset/two/watch', { status: 200, body: {} });
  backend.fail('GET /asset/v2/two', { status: 200, body: asset('two') });
  const { next, change } = await start(asset('one'));
  expect(next()).toBe('two');
  // A new object with the same id: the hook asks again for it, but keeps the next episode
  // meanwhile.
  change(asset('one'));
  expect(next()).toBe('two');
  await settle();
  change(asset('two'));
  expect(next()).toBeUndefined();
  await settle();
  expect(next()).toBeUndefined();
  // One request for the first record, one for its renewed copy and one for episode two, whose
  // answer names no successor.
  expect(watches()).toBe(3);
});

it.each(['GET /asset/one/watch', 'GET /asset/v2/two'])('gets over a lost answer to %s', async (call) => {
  jest.useFakeTimers();
  // Two answers are lost before the good ones scripted below are reached, so it takes a third try.
  backend.fail(call, { noAnswer: true, times: 2 });
  backend.fail('GET /asset/one/watch', { status: 200, body: { nextAsset: { uuid: 'two' } } });
  backend.fail('GET /asset/v2/two', { status: 200, body: asset('two') });
  const { next } = await start(asset('one'));
  expect(next()).toBeUndefined();
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(next()).toBe('two');
  const asked = watches();
  // Two more minutes must bring no request, since a found episode ends the asking.
  await act(() => jest.advanceTimersByTimeAsync(120_000));
  expect(watches()).toBe(asked);
});

it('asks for none after a film', async () => {
  const { next } = await start(asset('film', 'MOVIE'));
  expect(next()).toBeUndefined();
  expect(watches()).toBe(0);
});
