/** @jest-environment node */
import { renderToString } from 'react-dom/server';
import * as kit from './index';

/**
 * Holds the exports that exist at run time. Exported types such as Asset leave no key behind and
 * so are not listed. A new component or function has to be added here too.
 */
const names = `
  Movie LiveDetails AssetDetailsCatalog Show ShowCatalog
  JumbotronBackground VideoContainer AssetTitleLogo Tag LiveIndicator AvailableFromTag AssetTags LiveTags
  AssetProgressBar LikeButtons WatchlistButton ActionButtons ActionButtonsGroup Authors ExpandedText WatchButton
  EpisodeList MobileEpisodeList
  Button ButtonProps ProgressIndicator TransitionEffect FadeOutTransition HorizontalButtonGroup Select Tabs Tab Modal
  MobileSelect RadioInput
  ButtonToDisplay displayWatchButton getAssetTrailer getJumbotronImage isAssetOfTypes isLive isLiveActive
  isMobileOrTablet shouldDisplayDetailsTab shouldDisplayTrailerButtonOnJumbotron checkShouldFadeOutEpisode
`;

// Runs in the node environment, where loading the kit must not need a document. Sorting both lists
// makes their order irrelevant.
test('hands out what websites know it for, also where there is no page', () => {
  expect(typeof document).toBe('undefined');
  expect(Object.keys(kit).sort()).toEqual(names.trim().split(/\s+/).sort());
  expect(kit.ButtonProps).toBe(kit.Button);
  expect(kit.isMobileOrTablet()).toBe(false);
});

// Drawing to a string runs no effects, so this sees the first draw alone, in which even the
// default tab is still closed.
test('no tab is open when tabs are drawn for the first time', () => {
  const { Tabs, Tab } = kit;
  const drawn = renderToString(
    <Tabs defaultActiveKey="one">
      <Tab key="one" label="One">
        Panel
      </Tab>
    </Tabs>,
  );
  expect(drawn).toContain('aria-selected="false"');
  expect(drawn).not.toContain('Panel');
});
