/*
 * Checks the connection state of the iOS module against a mocked react-airplay, whose route
 * listener the test keeps so as to call it itself.
 */
import { fakeOs } from '@/platform/os/fake';
import { airplay } from './index';

type Routes = { portType: string }[];

let mockRoutes: Routes = [];
let mockOnRoutes: ((routes: Routes) => void) | undefined;

// Jest lifts this call above the imports and lets its factory use outer variables only if their
// names begin with mock.
jest.mock('react-airplay', () => ({
  AirplayConnectivityContext: { fetchAvAudioSessionRoutes: async () => mockRoutes },
  ExternalPlaybackAvailabilityContext: {},
  onAvAudioSessionRoutesChanged: (listener: typeof mockOnRoutes) => {
    mockOnRoutes = listener;
    return {
      remove: () => {
        mockOnRoutes = undefined;
      },
    };
  },
}));

it('knows a television from other speakers, also one that was there before', async () => {
  fakeOs.set('ios');
  mockRoutes = [{ portType: 'AirPlay' }];
  const onChange = jest.fn();
  const stop = airplay.isConnected.subscribe(onChange);
  // Lets the promise of the first read settle.
  await new Promise(setImmediate);
  expect(airplay.isConnected.current()).toBe(true);
  mockOnRoutes?.([{ portType: 'BluetoothA2DP' }]);
  expect(airplay.isConnected.current()).toBe(false);
  // Once for the routes read at the start, once for the event.
  expect(onChange).toHaveBeenCalledTimes(2);
  stop();
  expect(mockOnRoutes).toBeUndefined();
});
