/*
 * Draws the two episode lists from one made-up episode and holds them to shared expectations. A
 * table pairs kinds of access with signed-in and anonymous viewers, and both lists must agree on
 * fading and on the crown. The other tests go through the cells of a full row, presses, the row of
 * a tablet, the small window and a list without episodes. Classes are looked up by their plain
 * names.
 */
import { type Asset, AssetType, Watchable } from '@/common/asset';
import { find, press, pressKey, render } from '../testing/render';
import { EpisodeList } from './EpisodeList';
import { MobileEpisodeList } from './MobileEpisodeList';

/**
 * The id is the access value as text, so two episodes of one list need different access or an id
 * of their own; fields are spread last and win. The order is 7 while the first row must read
 * "Episode 1", so a list that numbered its rows by order would fail.
 */
const episode = (watchable?: Watchable, fields: Partial<Asset> = {}): Asset => ({
  id: `${watchable}`,
  type: AssetType.EPISODE,
  name: 'Pilot',
  order: 7,
  duration: 5400,
  images: [{ type: 'child', url: 'picture' }],
  watchable,
  ...fields,
});

const { YES, YES_ANONYMOUS_ACCESS, PLAN_UPGRADE_REQUIRED, NOT_AVAILABLE } = Watchable;
const crown = '.episodeIcon';

// For an anonymous viewer the need to sign in outranks the need to upgrade: the same episode loses
// its crown, fades and gets another button.
test.each([
  [YES, false, { faded: false, crown: false, button: 'Watch: Pilot' }],
  [YES, true, { faded: true, crown: false, button: 'Watch: Pilot' }],
  [YES_ANONYMOUS_ACCESS, true, { faded: false, crown: false, button: 'Watch: Pilot' }],
  [PLAN_UPGRADE_REQUIRED, false, { faded: false, crown: true, button: 'Upgrade to watch: Pilot' }],
  [PLAN_UPGRADE_REQUIRED, true, { faded: true, crown: false, button: 'Sign in to watch: Pilot' }],
  [NOT_AVAILABLE, false, { faded: true, crown: false, button: undefined }],
])('an episode that is %s, for an anonymous viewer: %s', (watchable, isAnonymous, look) => {
  const list = { episodes: [episode(watchable)], isAnonymous, onEpisodeClick: () => {} };
  const { container, rerender } = render(<EpisodeList {...list} />);
  // Searches the container at each call, so it also reads the second list once that has replaced
  // the first.
  const has = (selector: string) => container.querySelector(selector) !== null;
  expect({
    faded: has('.rowFadeOut'),
    crown: has(crown),
    button: container.querySelector('button')?.getAttribute('aria-label') ?? undefined,
  }).toEqual(look);

  rerender(<MobileEpisodeList {...list} />);
  expect({ faded: has('.opacity'), crown: has(crown) }).toEqual({ faded: look.faded, crown: look.crown });
});

test('a press anywhere in a row, its button included, is one press on its episode', () => {
  const onEpisodeClick = jest.fn();
  const [first, second] = [
    episode(YES),
    episode(PLAN_UPGRADE_REQUIRED, { name: 'Two', year: 2024, duration: 0 }),
  ];
  // Both episodes have progress at second 2700. For the first that is 2700 of 5400, or 50 percent;
  // the second has a duration of 0, so no bar may be drawn.
  const { container } = render(
    <EpisodeList
      episodes={[first, second]}
      episodesProgresses={[first, second].map(({ id }) => ({ assetUuid: id, currentSecond: 2700 }))}
      currentEpisode={second}
      onEpisodeClick={onEpisodeClick}
    />,
  );
  const [row, current] = Array.from(container.querySelectorAll('tr'));
  expect(Array.from(row!.cells, ({ textContent }) => textContent)).toEqual([
    '',
    'Episode 1Pilot',
    'Duration1h 30m',
    'Release year-',
    '',
    '',
  ]);
  expect(row!.querySelector('img')?.getAttribute('src')).toBe('picture_640x360');
  expect(row!.querySelector('[role=progressbar]')?.getAttribute('aria-valuenow')).toBe('50');
  expect(current?.className).toBe('row currentEpisode');
  expect(current?.querySelector('[role=progressbar]')).toBeNull();

  // The button lies inside the row, so a press that was handled by both would show up as a second
  // call with the first episode.
  press('Watch: Pilot');
  press(current!);
  expect(onEpisodeClick.mock.calls).toEqual([[first], [second]]);
});

test('on a tablet a row has a picture and a name, and is pressed itself', () => {
  // Replaced before the list is drawn, and restored at the end so that later tests get the real
  // value.
  const userAgent = jest.spyOn(navigator, 'userAgent', 'get').mockReturnValue('iPad');
  const onEpisodeClick = jest.fn();
  const { container } = render(<EpisodeList episodes={[episode(YES)]} onEpisodeClick={onEpisodeClick} />);
  const row = container.querySelector('tr')!;
  expect(row.cells).toHaveLength(2);
  pressKey('Enter', row);
  expect(onEpisodeClick).toHaveBeenCalledTimes(1);
  userAgent.mockRestore();
});

test('in a small window only the picture is pressed, and long names are cut', () => {
  const onEpisodeClick = jest.fn();
  // The two sides of the limit: 60 signs stay whole, while 61 become 57 and three dots, which is
  // 60 again.
  const names = ['x'.repeat(60), 'y'.repeat(61)];
  const episodes = names.map((name) => episode(YES, { id: name, name }));
  const { container } = render(<MobileEpisodeList episodes={episodes} onEpisodeClick={onEpisodeClick} />);
  const titles = Array.from(container.querySelectorAll('.title'));
  expect(titles.map(({ textContent }) => textContent)).toEqual([`1. ${names[0]}`, `2. ${'y'.repeat(57)}...`]);
  // The press on the title must leave no call behind; the one call expected comes from the second
  // episode's picture.
  press(titles[0]!);
  press(find(names[1]!));
  expect(onEpisodeClick.mock.calls).toEqual([[episodes[1]]]);
});

test.each([
  [true, 'No episodes released for this season yet', 'Season 1'],
  [false, 'No episodes released for this show yet', ''],
])('without episodes, in a show with seasons: %s', (showHasSeasons, text, selector) => {
  const list = { episodes: [], onEpisodeClick: () => {}, showHasSeasons, seasonSelector: 'Season 1' };
  const { container, rerender } = render(<EpisodeList {...list} />);
  expect(container.textContent).toBe(text);
  rerender(<MobileEpisodeList {...list} />);
  expect(container.textContent).toBe(selector + text);
});
