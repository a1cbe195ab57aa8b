/*
 * Drives the Video component through a replaced library player that records its calls and keeps
 * the newest props. The tests change the fake app state and call the stored picture-in-picture
 * handlers in the order in which a system would. They then check which pauses and resumes reach
 * the player, when a closed window counts as an interruption, and whether a window may open at
 * all.
 */
import { act, render } from '@testing-library/react-native';
import type { ReactVideoProps } from 'react-native-video';
import { fakeAppState } from '@/platform/appState/fake';
import { fakeOs } from '@/platform/os/fake';

const mockCalls: unknown[] = [];
const mockPlayer = {
  pause: () => mockCalls.push('pause'),
  resume: () => mockCalls.push('resume'),
  restoreUserInterfaceForPictureInPictureStopCompleted: (isRestored: boolean) => mockCalls.push(isRestored),
};
let mockProps: ReactVideoProps = {};

jest.mock('react-native-video', () => ({
  ...jest.requireActual('react-native-video'),
  __esModule: true,
  // Each render overwrites the stored props, so the helpers below reach the handlers of the newest
  // one.
  default({ ref, ...props }: ReactVideoProps & { ref: { current: unknown } }) {
    ref.current = mockPlayer;
    mockProps = props;
    return null;
  },
}));

const { Video } = jest.requireActual<typeof import('./index')>('./index');

const film = (paused: boolean) => (
  <Video source={{ uri: 'film.mpd' }} paused={paused} enterPictureInPictureOnLeave />
);
const setSmall = (isActive: boolean) => act(() => mockProps.onPictureInPictureStatusChanged?.({ isActive }));
/**
 * Reading also clears, so an expectation covers just the steps since the previous reading.
 */
const calls = () => mockCalls.splice(0);

// The recorded calls, the app state and the system outlive a test; those that name no system count
// on Android.
afterEach(() => {
  calls();
  fakeAppState.set('active');
  fakeOs.set('android');
});

test('buttons outside the app reach the film where Android mounts no props', () => {
  const { rerender } = render(film(false));
  rerender(film(true));
  rerender(film(false));
  expect(calls()).toEqual([]);

  // The app is left: the film pauses until the small window is there.
  fakeAppState.set('background');
  rerender(film(true));
  expect(calls()).toEqual([]);
  // Opening the window first takes the last answer back, which is the false in the list. From here
  // on a change of paused is meant for the film, so the next render resumes it.
  setSmall(true);
  rerender(film(false));
  expect(calls()).toEqual([false, 'resume']);

  rerender(film(true));
  rerender(film(false));
  expect(calls()).toEqual(['pause', 'resume']);

  setSmall(false);
  fakeAppState.set('active');
  expect(calls()).toEqual(['resume']);

  // Left without a window, its sound can be played, and stopped again.
  fakeAppState.set('background');
  rerender(film(true));
  rerender(film(false));
  rerender(film(true));
  expect(calls()).toEqual(['resume', 'pause']);
});

test('a film stops with the small window that Android’s viewer closes, not with one that leads back', () => {
  const onInterrupted = jest.fn();
  render(<Video source={{ uri: 'film.mpd' }} enterPictureInPictureOnLeave onInterrupted={onInterrupted} />);
  const stop = () => act(() => mockProps.onPlaybackStateChanged?.({ isPlaying: false, isSeeking: false }));

  const leave = () => {
    fakeAppState.set('background');
    // The system stops it for a moment before the window opens.
    stop();
    setSmall(true);
  };

  // Two ways back into the app: first the window closes before the app is active, then after it.
  // Neither may count as an interruption, nor may the short stop that each leave() contains.
  leave();
  setSmall(false);
  fakeAppState.set('active');
  leave();
  fakeAppState.set('active');
  setSmall(false);
  leave();
  expect(onInterrupted).not.toHaveBeenCalled();

  // This time the app stays in the background while the window closes, and a stop follows. That
  // combination is expected to be told exactly once.
  setSmall(false);
  stop();
  expect(onInterrupted).toHaveBeenCalledTimes(1);
});

// Only Android with a paused film is refused; on an iPhone the wish is passed on whatever paused
// says.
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
  // Two rounds are needed: with one, a missing reset to false between two equal answers would go
  // unnoticed.
  for (let time = 0; time < 2; time += 1) {
    setSmall(true);
    act(() => mockProps.onRestoreUserInterfaceForPictureInPictureStop?.());
    setSmall(false);
  }
  expect(calls()).toEqual([false, true, false, true]);
});
