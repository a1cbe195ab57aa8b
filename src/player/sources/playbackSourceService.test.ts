/*
 * Checks which stream the playback service asks for and picks, and what it sends to the backend
 * for that. The cases vary the system, the kind of content and the purpose, because together they
 * decide between DASH and HLS. The backend is a fake that records its requests, so each test can
 * compare the path, query and body with what was wanted.
 */
import { ContentType, GetAssetTokenType } from '@/common/asset';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeOs } from '@/platform/os/fake';
import { connectBackend } from '../../../dev-server/testAdapter';
import { playbackSourceService } from './playbackSourceService';

const backend = connectBackend();
const call = 'POST /asset/:id/playback';
const { MAIN, LIVE } = ContentType;
/**
 * The space, slash and ampersand would break a path or a query that wasn't encoded.
 */
const request = { assetId: 'some film/1', contentId: 'film & more' };

beforeEach(() => {
  backend.reset();
  fakeIdentity.signIn({ uid: 'viewer-solo' });
});
afterEach(() => fakeOs.set('android'));

/**
 * The position goes into the url to tell streams of one type apart: DASH and HLS give "DASH 0" and
 * "HLS 1".
 */
const streams = (...types: string[]) => types.map((type, index) => ({ type, url: `${type} ${index}` }));

// On iOS, casting to a device takes DASH although the phone itself plays HLS. The live case asks
// for offline too, but has no playing value, as that must not be sent for it.
it.each([
  { system: 'android', contentType: MAIN, wanted: {}, streamType: 'DASH' },
  { system: 'ios', contentType: MAIN, wanted: {}, streamType: 'HLS' },
  { system: 'ios', contentType: MAIN, wanted: { chromecastDeviceId: 'tv' }, streamType: 'DASH' },
  { system: 'ios', contentType: MAIN, wanted: { isOffline: true }, streamType: 'HLS', playing: 'offline' },
  { system: 'android', contentType: LIVE, wanted: { isOffline: true }, streamType: 'HLS' },
] as const)('takes $streamType for $wanted of $contentType on $system', async (purpose) => {
  const { system, contentType, wanted, streamType } = purpose;
  fakeOs.set(system);
  // Despite its name, fail with status 200 just sets the answer. Each type occurs twice, so the
  // urls expected below also show that the first match is taken.
  backend.fail(call, { status: 200, body: streams('DASH', 'HLS', 'DASH', 'HLS') });
  const playback = await playbackSourceService({ contentType }).getPlaybackSource({ ...request, ...wanted });
  expect(playback?.url).toBe(streamType === 'DASH' ? 'DASH 0' : 'HLS 1');

  const [sent] = backend.received.requests;
  expect(sent?.path).toBe('/asset/some%20film%2F1/playback');
  // Spreading false adds nothing, so cases without the field expect a query without it.
  const playing = 'playing' in purpose && { playing: purpose.playing };
  expect(sent?.query).toEqual({ contentId: 'film & more', streamType, ...playing });
  expect(sent?.body).toEqual({
    playbackId: expect.any(String),
    deviceId: 'chromecastDeviceId' in wanted ? 'tv' : 'test-device',
    device: { deviceType: system },
    adParams: { device: { deviceType: system } },
  });
});

it('names outside playback, under a new id each time', async () => {
  const service = playbackSourceService({ contentType: MAIN });
  // Only the requests that were sent matter here, so a rejection is ignored.
  await service.getPlaybackSource({ ...request, type: GetAssetTokenType.AIRPLAY }).catch(() => undefined);
  await service.getPlaybackSource(request).catch(() => undefined);
  const [first, second] = backend.received.requests.map(({ body }) => body as Record<string, unknown>);
  expect(first?.type).toBe('AIRPLAY');
  expect(first?.playbackId).not.toBe(second?.playbackId);
});

it('finds nothing for a film without the right stream, and refuses a live title', async () => {
  // The system is Android here, where a film needs DASH, so an answer with HLS alone holds nothing
  // usable.
  backend.fail(call, { status: 200, body: streams('HLS') });
  await expect(
    playbackSourceService({ contentType: MAIN }).getPlaybackSource(request),
  ).resolves.toBeUndefined();
  backend.reset();
  backend.fail(call, { status: 200, body: [] });
  // Live content rejects where a film resolves to undefined. For findSource that is the difference
  // between an error passed on to its caller and an error code in its result.
  const live = playbackSourceService({ contentType: LIVE }).getPlaybackSource(request);
  await expect(live).rejects.toThrow('Asset playback not found');
});
