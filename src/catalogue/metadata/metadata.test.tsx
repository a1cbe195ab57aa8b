/*
 * The title, tags and live line are rendered with small assets and judged by what a viewer would
 * read, while the start's format is tested as a plain function. The import of the translations,
 * made for its effect alone, lets labels such as 'Live now' appear in words. Each asset is `movie`
 * with some fields replaced, and the device's language comes from a fake.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import '@/core/translation/i18n';
import type { Asset } from '@/common/asset';
import { fakeDevice } from '@/platform/device/fake';
import { AssetTitle } from './AssetTitle';
import { formatStartMoment } from './formatStartMoment';
import { LiveMetadata } from './LiveMetadata';
import { TagMetadata } from './TagMetadata';

const movie: Asset = { id: 'm', type: 'MOVIE', name: 'Night Run' };

/**
 * Gives the raw children, so a year is the number 2024 and not a string. `queryAllByText` returns
 * an empty list where `getAllByText` would throw, which the case without tags needs.
 */
const shownTexts = () => screen.queryAllByText(/./).map(({ props }) => props.children);

// 5400 seconds are 90 minutes, hence '1h 30m'. In the last case both fields are given, yet neither
// yields a tag.
test.each<[string, Partial<Asset>, (string | number)[]]>([
  [
    'an event',
    { type: 'LIVE_EVENT', genres: ['Sport', 'Far Away'] },
    ['Event', '•', 'Sport', '•', 'Far Away'],
  ],
  ['a channel without anything else', { type: 'LIVE_CHANNEL' }, ['Channel']],
  ['a rating and a year', { censorships: { name: '16+' }, year: 2024 }, ['16+', '•', 2024]],
  ['a year and a length', { year: 2024, duration: 5400 }, [2024, '•', '1h 30m']],
  ['a rating without a name, no length', { censorships: { minAge: 16 }, duration: 0 }, []],
])('the tags of %s are parted by dots, none at either end', (_, fields, expected) => {
  render(<TagMetadata asset={{ ...movie, ...fields }} />);
  expect(shownTexts()).toEqual(expected);
});

// A time without a zone is read as local and written as local, so 18:05 holds wherever the test
// runs. 'C' names no language, so only the year is expected there. The `\s` before PM also accepts
// a narrow no-break space.
test.each([
  ['pl_PL', '2027-03-01T18:05:00', /^1 mar 2027.* 18:05$/],
  ['en_US', new Date('2027-03-01T18:05:00').getTime(), /^Mar 1, 2027.* 06:05\sPM$/],
  ['C', '2027-03-01T18:05:00', /2027/],
  ['en_US', 'soon', undefined],
])('on a device set to %s a start at %s is written its way', (locale, moment, expected) => {
  fakeDevice.set({ locale });
  const text = formatStartMoment(moment);
  if (expected) expect(text).toMatch(expected);
  else expect(text).toBeUndefined();
});

test('only what is on air is called so', () => {
  const event: Asset = { ...movie, type: 'LIVE_EVENT', live: true };
  render(<LiveMetadata asset={event} />);
  expect(screen.getByText('Live now')).toBeTruthy();
  screen.rerender(<LiveMetadata asset={{ ...event, live: false }} />);
  expect(screen.queryByText('Live now')).toBeNull();
  // A film stays without the line even when its `live` field is true.
  screen.rerender(<LiveMetadata asset={{ ...movie, live: true }} />);
  expect(screen.toJSON()).toBeNull();
});

// The asset has only the ordinary logo, so asking for the centred one gives the name. This relies
// on the device counting as a phone, as a tablet would show the ordinary logo.
test('the name stands in for a logo that is missing in the shape asked for, or doesn’t load', () => {
  const withLogo: Asset = { ...movie, images: [{ type: 'logo', url: 'https://pictures/logo' }] };
  render(<AssetTitle asset={withLogo} shouldGetCenteredLogo />);
  expect(screen.getByRole('header', { name: 'Night Run' })).toBeTruthy();

  screen.rerender(<AssetTitle asset={withLogo} />);
  expect(screen.queryByRole('header')).toBeNull();
  // The error makes the component remember this address, and the name takes the logo's place.
  fireEvent(screen.getByLabelText('Night Run'), 'error', { nativeEvent: { error: 'gone' } });
  expect(screen.getByRole('header', { name: 'Night Run' })).toBeTruthy();
});
