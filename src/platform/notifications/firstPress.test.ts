/** @jest-environment jsdom */
import { TextDecoder, TextEncoder } from 'node:util';

const report = jest.fn();

// jsdom lacks them, and addresses need them.
beforeAll(() => void Object.assign(globalThis, { TextDecoder, TextEncoder }));

test.each([
  { address: '{"route":"route://feed?","sender":"corvex"}', reported: 1 },
  { address: '{"route":5}', reported: 0 },
  { address: 'null', reported: 0 },
  { address: '{', reported: 0 },
])('a page opened with $address as the pressed notification reports $reported', ({ address, reported }) => {
  window.history.replaceState(null, '', `/?pressed=${encodeURIComponent(address)}`);
  report.mockClear();
  // The module reads the address once, while it loads, so each row needs a fresh copy of it,
  // loaded after the address is set.
  jest.isolateModules(() => require('./index.web').notifications.onPress(report));
  expect(report).toHaveBeenCalledTimes(reported);
  // The parameter goes even when its data can't be used.
  expect(window.location.search).toBe('');
});
