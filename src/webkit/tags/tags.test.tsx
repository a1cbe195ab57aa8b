/*
 * Checks which tags are drawn for an asset, both within `AssetTags` and by `LiveTags` alone. Each
 * case draws one component and compares the texts of its root's children, in order, with a list.
 * Start times are replaced by the word "start", so the lists don't depend on how the browser
 * writes a time.
 */
import { type Asset, AssetType } from '@/common/asset';
import { render } from '../testing/render';
import { AssetTags } from './AssetTags';
import { LiveTags } from './LiveTags';

const title = (type: AssetType, fields: Partial<Asset> = {}): Asset => ({
  id: '',
  type,
  name: '',
  ...fields,
});
/**
 * Months count from 0, so this is 1 May 2026, 18:30 local time.
 */
const start = new Date(2026, 4, 1, 18, 30);
/**
 * Only the day, without the time: a tag counts as the start when its text begins with this.
 */
const startText = new Intl.DateTimeFormat(undefined, { dateStyle: 'medium' }).format(start);

/** What can be read, piece by piece. */
function read(element: React.ReactNode) {
  const { container } = render(element);
  // A component that draws nothing leaves no first child, which reads as an empty list.
  return Array.from(container.firstElementChild?.children ?? [], (tag) =>
    tag.textContent?.startsWith(startText) ? 'start' : tag.textContent,
  );
}

const event = { availableFrom: start.getTime(), live: true };

// 5400 seconds read as "1h 30m", and only two of the three genres are shown. An age without a
// name, 29 seconds and the year 0 give no tag. The last movie is called an event here because of
// its live flag, while `LiveTags` below draws nothing for one.
test.each<[Asset, boolean, string[]]>([
  [
    title(AssetType.MOVIE, {
      censorships: { name: '16+', minAge: 16 },
      duration: 5400,
      year: 2025,
      genres: ['Drama', 'Crime', 'War'],
    }),
    false,
    ['16+', '1h 30m', '2025', 'Drama', 'Crime'],
  ],
  [title(AssetType.MOVIE, { censorships: { minAge: 16 }, duration: 29, year: 0 }), false, []],
  [title(AssetType.LIVE_EVENT, event), false, []],
  [title(AssetType.LIVE_EVENT, event), true, ['Event', 'start', 'Live']],
  [title(AssetType.LIVE_CHANNEL, { ...event, live: false }), true, ['Channel', 'start']],
  [title(AssetType.LIVE_EVENT, { availableFrom: 'soon' }), true, ['Event']],
  [title(AssetType.MOVIE, { live: true }), true, ['Event']],
])('the tags of %j, live ones %s', (asset, shouldContainLiveTags, tags) => {
  expect(read(<AssetTags asset={asset} shouldContainLiveTags={shouldContainLiveTags} />)).toEqual(tags);
});

test.each<[Asset, string[]]>([
  [title(AssetType.LIVE_CHANNEL, event), ['Channel', 'start', 'Live']],
  [title(AssetType.LIVE_EVENT, { availableFrom: 'soon' }), ['Event']],
  [title(AssetType.MOVIE, event), []],
])('live tags by themselves for %j', (asset, tags) => {
  expect(read(<LiveTags asset={asset} />)).toEqual(tags);
});
