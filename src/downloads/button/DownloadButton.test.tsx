/*
 * Takes the download button through its life with fakes for the backend, storage, dialogs and
 * downloads. It covers who is offered the button, the way from choosing a quality to stopping,
 * playing and deleting, and the state worked out from a held record. Rendering goes through
 * show(), and pass() then waits in real time. Fakes are reset before each test, as a stored
 * quality or a held film would change the next one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, renderForViewer } from '@/catalogue/actions/renderForViewer';
import type { Asset } from '@/common/asset';
import { setUserDetails } from '@/core/user/actions';
import { fakeBuildSettings } from '@/platform/buildSettings/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeDownloads } from '@/platform/downloads/fake';
import { fakeStorage } from '@/platform/storage/fake';
import { seededLogins } from '../../../dev-server/data/accounts';
import { DownloadButton } from './DownloadButton';
import { DownloadState, getDownloadState } from './getDownloadState';

const FILM = 'the-last-ferry-north';
const onAssetPlay = jest.fn();

/**
 * The change is laid over the film's own fields, so a row of the table can alter a single one. The
 * login's account details are dispatched after rendering, and the returned object gives access to
 * the store.
 */
async function show(change: Partial<Asset> = {}, login: keyof typeof seededLogins = 'solo') {
  const rendered = await renderForViewer(
    (asset) => (
      <DownloadButton asset={{ ...asset, ...change }} prefixTestID="Movie" onAssetPlay={onAssetPlay} />
    ),
    { login, assetId: FILM },
  );
  const account = backend.state.accounts[seededLogins[login].uid];
  if (account) act(() => void rendered.store.dispatch(setUserDetails(account)));
  return rendered;
}

/** A download under way is a request that doesn't end. */
const pass = (milliseconds = 20) => act(() => new Promise((resolve) => setTimeout(resolve, milliseconds)));
/**
 * With the quality sheet open two buttons are called 'Download': index 0 is the round one and
 * index 1 the one in the sheet.
 */
const press = (name: string, index = 0) => fireEvent.press(screen.getAllByRole('button', { name })[index]!);
/**
 * Undefined while no option is checked or no sheet is open.
 */
const quality = () => screen.queryByRole('radio', { checked: true })?.props.accessibilityLabel;

beforeEach(() => {
  backend.reset();
  fakeDownloads.reset();
  fakeStorage.items.clear();
  fakeBuildSettings.set({ OFFLINE_ENABLED: 'true' });
  // Direct calls to fetch are rejected with a TypeError, as happens without a network.
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError());
});

// Rows without isShown expect no button. The setting 'yes' belongs among them because the
// component compares with exactly 'true'.
test.each([
  { name: 'for a film', isShown: true },
  { name: 'without a plan', login: 'noPlan' as const },
  { name: 'in a build without downloads', settings: { OFFLINE_ENABLED: 'yes' } },
  { name: 'for a show', change: { type: 'SHOW' as const } },
  { name: 'for a film with only a trailer', change: { contents: [] } },
  { name: 'for a film of a larger plan', change: { watchable: 'PLAN_UPGRADE_REQUIRED' as const } },
])('$name the button is there: $isShown', async ({ isShown = false, login, settings, change }) => {
  // Has to come before show(), since the setting is read while rendering.
  if (settings) fakeBuildSettings.set(settings);
  await show(change, login);
  expect(screen.queryAllByRole('button')).toHaveLength(isShown ? 1 : 0);
});

test('a film is loaded in the chosen quality, which is remembered, and can be deleted again', async () => {
  const { store } = await show();
  press('Download');
  await pass();
  expect(screen.getAllByRole('radio').map(({ props }) => props.accessibilityLabel)).toEqual([
    'SD (270p)',
    'SD (540p)',
    'HD (720p)',
  ]);
  // With nothing in storage 540p is preselected, neither the lowest nor the highest of the three.
  expect(quality()).toBe('SD (540p)');
  fireEvent.press(screen.getByText('HD (720p)'));
  fireEvent.press(screen.getByRole('checkbox', { name: 'Remember my choice' }));
  press('Download', 1);
  // Looked at before any wait: the request alone already changes the button, although no record is
  // held yet.
  expect(screen.getByTestId('Movie__ProcessingButton')).toBeTruthy();
  await pass();
  // After the wait the record is in the store with the bitrate of the chosen 720p, and the
  // preference is kept as text.
  expect(store.getState().download.data).toMatchObject([{ id: FILM, bitrate: 5_000_000 }]);
  expect(fakeStorage.items.get('download_quality_preference')).toBe('720');

  press('Downloading');
  // Stopping asks first. 'No' must leave the film in place, so the same press is repeated for
  // 'Yes'.
  expect(fakeDialog.current()?.message).toBe('Do you really want to stop the download?');
  act(() => fakeDialog.press('No'));
  expect(fakeDownloads.films()).toHaveLength(1);
  press('Downloading');
  act(() => fakeDialog.press('Yes'));
  await pass();
  expect(fakeDownloads.films()).toEqual([]);

  // Starts over after the stop, this time to bring the download to its end.
  press('Download');
  await pass();
  press('Download', 1);
  await pass();
  fakeDownloads.progress(FILM, 100);
  // Much longer than the usual 20 ms, to let the reported 100 per cent reach the button.
  await pass(1100);
  press('Downloaded');
  fireEvent.press(screen.getByTestId('DownloadDetailsModal__WatchButton'));
  expect(onAssetPlay).toHaveBeenCalledTimes(1);
  // Watch has closed the sheet, so it must be opened again to reach Delete.
  press('Downloaded');
  fireEvent.press(screen.getByTestId('DownloadDetailsModal__DeleteButton'));
  await pass();
  expect(fakeDownloads.films()).toEqual([]);
  expect(screen.getByTestId('Movie__DownloadButton')).toBeTruthy();
});

test('the remembered quality is taken for the next film', async () => {
  // Stored before rendering, so that it is there when the sheet first opens.
  fakeStorage.items.set('download_quality_preference', '720');
  await show();
  press('Download');
  await pass();
  expect(quality()).toBe('HD (720p)');
});

const { CAN_DOWNLOAD, PROCESSING, IN_PROGRESS, DOWNLOADED } = DownloadState;
const item = { downloaded: false, processing: false, progress: 0 };

// The rows fix which fact wins. A start being prepared counts only until progress is held, so 45
// per cent gives IN_PROGRESS. A processing record stays PROCESSING even with downloaded set and
// 100 per cent, and a record with nothing set can be downloaded again.
test.each([
  [false, undefined, CAN_DOWNLOAD],
  [true, undefined, PROCESSING],
  [false, item, CAN_DOWNLOAD],
  [false, { ...item, processing: true }, PROCESSING],
  [true, { ...item, progress: 45 }, IN_PROGRESS],
  [false, { ...item, downloaded: true, progress: 100 }, DOWNLOADED],
  [false, { downloaded: true, processing: true, progress: 100 }, PROCESSING],
])('being prepared %s, held as %j: %s', (isStarted, held, state) => {
  expect(getDownloadState(isStarted, held)).toBe(state);
});
