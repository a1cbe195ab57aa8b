/*
 * Checks that the styles a host sets really reach something drawn. Each entry in `styles` gets a
 * colour of its own; the test lays them over `STYLES`, visits the screens concerned and collects
 * the style values of the rendered trees in `seen`. `press` and `search` look after each step,
 * since a colour may be visible only in passing. At the end, a colour never seen is reported with
 * its path.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderUi } from '@/ui/renderUi';
import { backend, pass, renderCommunity } from '../renderCommunity';
import { CXOverlayProvider } from '../screens/host/CXOverlayProvider';
import { SocialFeed } from '../screens/host/SocialFeed';
import { CXNotificationFeedItem } from '../screens/notifications/CXNotificationFeedItem';
import type { CXActivityViewData } from '../store/records';
import type { HostStyles } from './hostStyles';
import { STYLES } from './theme';

// A colour for each key: all are optional, so only the screens tell whether it has an effect.

let last = 0;
/**
 * Counts up, so no colour occurs twice: the first is #000001, the tenth #00000a. A hit therefore
 * proves one particular key.
 */
const color = () => `#${(++last).toString(16).padStart(6, '0')}`;
const text = () => ({ color: color() });
const box = () => ({ backgroundColor: color() });
const image = () => ({ tintColor: color() });

const styles = {
  $NOTIFICATION_FEED_STYLE: {
    activityTextStyles: text(),
    timestampTextStyles: text(),
    activityAttachmentImageStyle: { color: color(), boxStyle: box() },
    userImageStyles: { fallbackTextStyle: text() },
  },
  $SEARCH_FEED_STYLES: {
    inputBoxStyle: box(),
    backIconStyle: image(),
    crossIconStyle: image(),
    listEmptyStyle: { listEmptyImageStyle: image(), listEmptyTextStyle: text() },
    postListStyle: { listStyle: box(), listContentContainerStyle: box() },
  },
  $TOPICS_STYLE: {
    searchTextStyle: { style: text() },
    tickIconStyle: image(),
    nextArrowStyle: image(),
    plusIconStyle: image(),
  },
  $CAROUSEL_SCREEN_STYLE: { backIconStyle: image() },
  $CREATE_POLL_STYLE: {
    inputBoxStyle: box(),
    inputTextStyle: text(),
    labelTextStyle: text(),
    addOptionTextStyle: text(),
    switchColor: color(),
  },
  $USER_ONBOARDING_SCREEN_STYLES: {
    userNameInputBoxStyle: { inputTextStyle: box(), textValueStyle: text() },
    pickImageIconStyles: { color: color() },
  },
} satisfies Partial<HostStyles>;

/**
 * Yields pairs such as `.$CREATE_POLL_STYLE.switchColor` with its colour. A number as a leaf would
 * vanish silently, having no entries, so leaves must be strings.
 */
const marksIn = (value: unknown, path = ''): [path: string, color: string][] =>
  typeof value === 'string'
    ? [[path, value]]
    : Object.entries(value as object).flatMap(([key, inner]) => marksIn(inner, `${path}.${key}`));

type Drawn = ReturnType<typeof screen.toJSON> | string;

const activity = {
  activityText: 'Marek likes it',
  activityByUser: { name: 'Marek' },
  activityEntityData: { attachments: [{ attachmentType: 1 }] },
  updatedAt: 0,
} as CXActivityViewData;

/** The values of all styles, and the colours of drawings, which come as numbers. */
function valuesIn(drawn: Drawn | Drawn[]): unknown[] {
  if (Array.isArray(drawn)) return drawn.flatMap(valuesIn);
  if (!drawn || typeof drawn === 'string') return [];
  const { style, contentContainerStyle, fill, stroke, onTintColor } = drawn.props;
  // Styles may be arrays within arrays, with gaps; `flat` opens them and `?? {}` skips the gaps.
  const own = [style, contentContainerStyle, fill, stroke].flat(9).flatMap((one) => Object.values(one ?? {}));
  // `onTintColor` is added whole, because `Object.values` would split a string into single
  // characters.
  return [...own, onTintColor, ...valuesIn(drawn.children as Drawn[])];
}

const seen = new Set<unknown>();
const look = () => {
  for (const value of valuesIn(screen.toJSON())) seen.add(value);
};
const press = async (name: string | RegExp) => {
  // Takes the last match, as several buttons may bear the same name.
  fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!);
  await pass(700);
  look();
};
const search = async (words: string) => {
  fireEvent.changeText(screen.getByTestId('Search__Input'), words);
  await pass(1500);
  look();
};

test('what a host lays over the views shows', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  backend.reset();
  // Replaces whole groups, not single keys, and has to happen before the first render.
  Object.assign(STYLES, styles);

  await renderCommunity();
  await press('Search');
  await search('Nothing has these words');
  await search('the');
  screen.unmount();

  await renderCommunity();
  await press('All Topics');
  // Doesn't look by itself; the following `press` does, while the topic is ticked.
  fireEvent.press(screen.getAllByRole('checkbox').at(-1)!);
  await press('Search');
  screen.unmount();

  const { community } = backend.state;
  // Leaves only posts that begin with an image, so that there is a picture to open.
  community.posts = community.posts.filter(({ attachments: [first] }) => first?.attachment_type === 1);
  await renderCommunity();
  await press(/^Open picture/);
  screen.unmount();

  await renderCommunity();
  await press('NEW POST');
  await press('Add Poll');
  await press('Advanced');
  screen.unmount();

  renderUi(
    <CXOverlayProvider apiKey="development" userUniqueId="profile-tessa" isUserOnboardingRequired>
      <SocialFeed isTabFocused />
      <CXNotificationFeedItem activity={activity} onTap={() => {}} />
    </CXOverlayProvider>,
  );
  await pass(500);
  look();

  // Drawings hold a colour as a number with full opacity in front: #000001 becomes 0xff000001.
  const isShown = (mark: string) =>
    seen.has(mark) || seen.has(0xff000000 + Number.parseInt(mark.slice(1), 16));
  expect(marksIn(styles).filter(([, mark]) => !isShown(mark))).toEqual([]);
});
