import { type ComponentType, lazy, type ReactElement, Suspense } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { retry } from '@/common/retry';
import { selectIsOnline } from '@/core/settings/selectors';
import { network } from '@/platform/network';
import { preloadVideoEngine } from '@/platform/video';
import { ScreenLoader } from '@/ui/common/ScreenLoader';
import { ErrorBoundary } from '@/ui/shell/ErrorBoundary';
import { OfflinePage } from '@/ui/shell/OfflinePage';

// Screens whose code is loaded when they are first opened.

/** Without a connection the file is asked for until it comes. */
async function load<Name extends string>(
  getFile: () => Promise<Record<Name, ComponentType>>,
  name: Name,
): Promise<{ default: ComponentType }> {
  try {
    return { default: (await retry(getFile))[name] };
  } catch (error) {
    if (await network.isConnected()) throw error;
    return load(getFile, name);
  }
}

const screens = {
  AssetView: () => load(() => import('@/catalogue/details/AssetView'), 'AssetView'),
  AuthStackScreen: () => load(() => import('./AuthStackScreen'), 'AuthStackScreen'),
  CorvexMain: () => load(() => import('@/community/screens/host/CorvexMain'), 'CorvexMain'),
  InterestsSelectorPage: () =>
    load(() => import('@/profiles/interests/InterestsSelectorPage'), 'InterestsSelectorPage'),
  ListingPageView: () => load(() => import('@/catalogue/listing/ListingPageView'), 'ListingPageView'),
  MyStuff: () => load(() => import('@/downloads/MyStuff'), 'MyStuff'),
  PlanScreen: () => load(() => import('@/payment/PlanScreen'), 'PlanScreen'),
  PlayerView: () => load(() => import('@/player/screen/PlayerView'), 'PlayerView'),
  ProfilesList: () => load(() => import('@/profiles/ProfilesList'), 'ProfilesList'),
  ProfileSettingsStackScreen: () =>
    load(() => import('@/settings/ProfileSettingsStackScreen'), 'ProfileSettingsStackScreen'),
  RegisterStackScreen: () => load(() => import('./RegisterStackScreen'), 'RegisterStackScreen'),
  SearchView: () => load(() => import('@/catalogue/search/SearchView'), 'SearchView'),
  UpgradeStackComponent: () => load(() => import('@/payment/UpgradeStackComponent'), 'UpgradeStackComponent'),
  WebViewScreen: () => load(() => import('./WebViewScreen'), 'WebViewScreen'),
};

export const AssetView = lazy(screens.AssetView);
export const AuthStackScreen = lazy(screens.AuthStackScreen);
export const CorvexMain = lazy(screens.CorvexMain);
export const InterestsSelectorPage = lazy(screens.InterestsSelectorPage);
export const ListingPageView = lazy(screens.ListingPageView);
export const MyStuff = lazy(screens.MyStuff);
export const PlanScreen = lazy(screens.PlanScreen);
export const PlayerView = lazy(screens.PlayerView);
export const ProfilesList = lazy(screens.ProfilesList);
export const ProfileSettingsStackScreen = lazy(screens.ProfileSettingsStackScreen);
export const RegisterStackScreen = lazy(screens.RegisterStackScreen);
export const SearchView = lazy(screens.SearchView);
export const UpgradeStackComponent = lazy(screens.UpgradeStackComponent);
export const WebViewScreen = lazy(screens.WebViewScreen);

/** For a quiet moment after the first page: the next tap then waits for no code. */
export async function preloadScreens() {
  // A television may play on from before a restart.
  import('@/casting/followSession').then(({ followSession }) => followSession()).catch(() => {});
  for (const loadScreen of Object.values(screens)) await loadScreen().catch(() => {});
  await preloadVideoEngine();
}

/** A navigator's `screenLayout`: a screen may still be loading, and one that fails leaves the others alone. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <ErrorBoundary>
    <Suspense fallback={<Loading />}>{children}</Suspense>
  </ErrorBoundary>
);

function Loading() {
  const isOnline = useSelector(selectIsOnline);
  if (!isOnline) return <OfflinePage />;
  return (
    <View style={{ flex: 1, justifyContent: 'center' }}>
      <ScreenLoader />
    </View>
  );
}
