/*
 * Checks what the film's player is told, and what the app is told in return, while the app is
 * left, covered or back. The library's component is replaced by one that draws nothing, stores its
 * props and hands out a recording player. A test therefore acts as the system by calling the
 * stored handlers and setting the fake app state, then compares the recorded calls in their order.
 * Handlers, app state and platform together decide each outcome, so the order of the steps
 * matters.
 */
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import type { OnVideoErrorData, ReactVideoProps } from 'react-native-video';
import { fakeAppState } from '@/platform/appState/fake';
import type { AppStatus } from '@/platform/appState/types';
import { fakeOs } from '@/platform/os/fake';
import type { VideoHandle } from './types';

const mockCalls: unknown[] = [];
const mockPlayer = {
  seek: () => {},
  pause: () => mockCalls.push('pause'),
  resume: () => mockCalls.push('resume'),
  restoreUserInterfaceForPictureInPictureStopCompleted: (isRestored: boolean) => mockCalls.push(isRestored),
};
/**
 * Replaced at each render, and read only when a helper runs: the handlers close over the paused of
 * their own render, and older ones would compare with a stale value.
 */
let mockProps: ReactVideoProps = {};

jest.mock('react-native-video', () => ({
  ...jest.requireActual('react-native-video'),
  __esModule: true,
  // The ref is filled during the render, so effects that run after it already find a player.
  default({ ref, ...props }: ReactVideoProps & { ref: { current: unknown } }) {
    ref.current = mockPlayer;
    mockProps = props;
    return null;
  },
}));

/**
 * Only this module is taken as it is; its own import of the library still gets the replacement
 * above.
 */
const { Video } = jest.requireActual<typeof import('./index')>('./index');

const film = (paused: boolean) => (
  <Video source={{ uri: 'film.mpd' }} paused={paused} enterPictureInPictureOnLeave />
);
const setSmall = (isActive: boolean) => act(() => mockProps.onPictureInPictureStatusChanged?.({ isActive }));
const setApp = (status: AppStatus) => act(() => fakeAppState.set(status));
/** As Android's half of the library tells it. */
const change = (isPlaying: boolean, isReady = true) =>
  act(() => {
    // The state has to come first, because onReadyForDisplay reads the isPlaying that it stores.
    // Without the second event a stop looks like loading, and isn't reported.
    mockProps.onPlaybackStateChanged?.({ isPlaying, isSeeking: false });
    if (isReady) mockProps.onReadyForDisplay?.();
  });
/**
 * Empties the list as it returns it, so each expectation sees only what came since the last one.
 */
const calls = () => mockCalls.splice(0);

afterEach(() => {
  calls();
  setApp('active');
  fakeOs.set('android');
});

test('buttons outside the app reach the film where Android mounts no props', () => {
  const { rerender } = render(film(false));
  rerender(film(true));
  rerender(film(false));
  expect(calls()).toEqual([]);

  // The app is left: the film pauses until the small window is there.
  setApp('background');
  // Paused, and no window has opened yet, so playsOutside is still false and the player hears
  // nothing. Once the window opens, the same effect passes each change on.
  rerender(film(true));
  expect(calls()).toEqual([]);
  setSmall(true);
  rerender(film(false));
  expect(calls()).toEqual([false, 'resume']);

  rerender(film(true));
  rerender(film(false));
  expect(calls()).toEqual(['pause', 'resume']);

  setSmall(false);
  setApp('active');
  expect(calls()).toEqual(['resume']);

  // Left without a window, its sound can be played, and stopped again.
  setApp('background');
  // The window is gone, so this pause is held back. The resume after it sets playsOutside, which
  // lets the last pause through: two calls for three renders.
  rerender(film(true));
  rerender(film(false));
  rerender(film(true));
  expect(calls()).toEqual(['resume', 'pause']);
});

test('what pauses the film in Android’s small window is told, but not that it loads', () => {
  const onPausedElsewhere = jest.fn();
  const show = (paused: boolean) => (
    <Video
      source={{ uri: 'film.mpd' }}
      paused={paused}
      enterPictureInPictureOnLeave
      onPausedElsewhere={onPausedElsewhere}
    />
  );
  const { rerender } = render(show(false));
  const told = () => onPausedElsewhere.mock.calls.splice(0).flat();
  change(true);
  change(false);
  change(true);
  setApp('background');
  setSmall(true);
  change(false, false);
  change(true);
  expect(told()).toEqual([]);

  // By its own button.
  change(false);
  // The owner obeys the report. With paused still false, the next start would match it and go
  // untold.
  rerender(show(true));
  change(true);
  rerender(show(false));
  expect(told()).toEqual([true, false]);

  // It is closed.
  setSmall(false);
  change(false);
  expect(told()).toEqual([true]);
});

test('a film that Android stopped with the app doesn’t start before the app is back', () => {
  const onPausedElsewhere = jest.fn();
  // Without enterPictureInPictureOnLeave, Android's return adds no resume. The one possible call
  // is the pause that onReadyForDisplay makes, and it makes it only if somebody takes the reports.
  const leave = (report?: typeof onPausedElsewhere) => {
    const { unmount } = render(<Video source={{ uri: 'film.mpd' }} onPausedElsewhere={report} />);
    change(true);
    setApp('background');
    change(false);
    setApp('active');
    unmount();
    return calls();
  };
  expect(leave(onPausedElsewhere)).toEqual(['pause']);
  // Nobody would let a page's trailer go on.
  expect(leave()).toEqual([]);
});

describe('an iPhone', () => {
  let now: jest.SpyInstance;
  const film = createRef<VideoHandle>();
  const onPausedElsewhere = jest.fn();
  const show = (paused = false) => (
    <Video ref={film} source={{ uri: 'film.m3u8' }} paused={paused} onPausedElsewhere={onPausedElsewhere} />
  );
  const told = () => onPausedElsewhere.mock.calls.splice(0).flat();
  const setStalled = (isBuffering: boolean) => act(() => mockProps.onBuffer?.({ isBuffering }));
  const failFilm = () => act(() => mockProps.onError?.({ error: { code: -1009 } } as OnVideoErrorData));

  beforeEach(() => {
    fakeOs.set('ios');
    // Time stands still, so all events of a test count as simultaneous until it is moved. The
    // value must exceed OWN_PAUSE_MS, as the refs start at 0 and would otherwise look recent.
    now = jest.spyOn(Date, 'now').mockReturnValue(50_000);
  });
  afterEach(() => now.mockRestore());

  test('tells of a call or headphones that are out, also while the film stalls', () => {
    const { rerender } = render(show());
    change(true);
    setStalled(true);
    setStalled(false);
    expect([told(), calls()]).toEqual([[], ['resume']]);
    // The stop is told in the middle of a stall. Once the owner has set paused, the end of the
    // stall must not resume the film.
    setStalled(true);
    change(false);
    expect(told()).toEqual([true]);
    rerender(show(true));
    setStalled(false);
    expect(calls()).toEqual([]);
  });

  test('doesn’t tell that it stops a film to move it', () => {
    render(show());
    change(true);
    film.current?.seek(300);
    change(false);
    expect(told()).toEqual([]);
    // 10,000 ms after the seek, well beyond the 1000 ms in which a stop counts as the film's own.
    now.mockReturnValue(60_000);
    change(false);
    expect(told()).toEqual([true]);
  });

  test('leaves a film that fails as it was, whether it tells of the stop before or after', () => {
    const { unmount } = render(show());
    change(true);
    failFilm();
    change(false);
    expect(told()).toEqual([]);
    // A new mount starts with new refs; the failure noted at 50,000 would otherwise silence the
    // next stop.
    unmount();
    render(show());
    change(true);
    change(false);
    expect(told()).toEqual([true]);
    // The owner has followed the report, so the failure that comes next has something to take
    // back: report(false) is silent while paused is false.
    screen.rerender(show(true));
    failFilm();
    expect(told()).toEqual([false]);

    // By the viewer.
    now.mockReturnValue(60_000);
    // A stop while paused is true isn't noted as the iPhone's, and the earlier one is 10,000 ms
    // old, so the failure leaves the viewer's pause alone.
    change(false);
    failFilm();
    expect(told()).toEqual([]);
  });
});

test.each([false, true])('the control centre leaves an iPhone’s film as it was (paused: %s)', (paused) => {
  fakeOs.set('ios');
  render(<Video source={{ uri: 'film.m3u8' }} paused={paused} />);
  // Being inactive triggers nothing; the return alone makes the player follow paused, hence a
  // single call.
  setApp('inactive');
  setApp('active');
  expect(calls()).toEqual([paused ? 'pause' : 'resume']);
});

test('a small window ends with its film', () => {
  const onChange = jest.fn();
  const { unmount } = render(
    <Video source={{ uri: 'film.mpd' }} onPictureInPictureStatusChanged={onChange} />,
  );
  setSmall(true);
  unmount();
  expect(onChange.mock.calls).toEqual([[{ isActive: true }], [{ isActive: false }]]);
});

test.each([
  { system: 'android', paused: false, opens: true },
  { system: 'android', paused: true, opens: false },
  { system: 'ios', paused: true, opens: true },
] as const)(
  'on $system the small window of a film (paused: $paused) may open: $opens',
  ({ system, paused, opens }) => {
    fakeOs.set(system);
    render(film(paused));
    expect(mockProps.enterPictureInPictureOnLeave).toBe(opens);
  },
);

test('each return from an iPhone’s small window gets an answer of its own', () => {
  render(film(false));
  for (let time = 0; time < 2; time += 1) {
    setSmall(true);
    act(() => mockProps.onRestoreUserInterfaceForPictureInPictureStop?.());
    setSmall(false);
  }
  expect(calls()).toEqual([false, true, false, true]);
});
