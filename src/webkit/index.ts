import './theme.css';

export type { Asset } from '@/common/asset';
export {
  ButtonToDisplay,
  checkShouldFadeOutEpisode,
  displayWatchButton,
  getAssetTrailer,
  getJumbotronImage,
  isAssetOfTypes,
  isLive,
  isLiveActive,
  shouldDisplayDetailsTab,
  shouldDisplayTrailerButtonOnJumbotron,
} from '@/common/watchButton';
export { ActionButtons } from './actions/ActionButtons';
export { ActionButtonsGroup } from './actions/ActionButtonsGroup';
export { AssetProgressBar } from './actions/AssetProgressBar';
export { LikeButtons } from './actions/LikeButtons';
export { WatchlistButton } from './actions/WatchlistButton';
export { isMobileOrTablet } from './browser/browserWindow';
export { Button, ButtonProps } from './button/Button';
export { HorizontalButtonGroup } from './button/HorizontalButtonGroup';
export { ProgressIndicator } from './button/ProgressIndicator';
export { EpisodeList } from './episodes/EpisodeList';
export { MobileEpisodeList } from './episodes/MobileEpisodeList';
export { RadioInput } from './inputs/RadioInput';
export { AssetTitleLogo } from './jumbotron/AssetTitleLogo';
export { JumbotronBackground } from './jumbotron/JumbotronBackground';
export { VideoContainer } from './jumbotron/VideoContainer';
export { Modal } from './modal/Modal';
export { AssetDetailsCatalog } from './pages/AssetDetailsCatalog';
export type { DetailsPageConfig } from './pages/DetailsPageConfig';
export { LiveDetails } from './pages/LiveDetails';
export { Movie } from './pages/Movie';
export { Show } from './pages/Show';
export { ShowCatalog } from './pages/ShowCatalog';
export { MobileSelect } from './select/MobileSelect';
export { Select } from './select/Select';
export { Tab } from './tabs/Tab';
export { Tabs } from './tabs/Tabs';
export { AssetTags } from './tags/AssetTags';
export { AvailableFromTag } from './tags/AvailableFromTag';
export { LiveIndicator } from './tags/LiveIndicator';
export { LiveTags } from './tags/LiveTags';
export { Tag } from './tags/Tag';
export { Authors } from './texts/Authors';
export { ExpandedText } from './texts/ExpandedText';
export { FadeOutTransition } from './transitions/FadeOutTransition';
export { TransitionEffect } from './transitions/TransitionEffect';
export { WatchButton } from './watch/WatchButton';
