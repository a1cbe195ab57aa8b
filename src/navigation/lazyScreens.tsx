import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, lazy, type ReactElement, Suspense, useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { retry } from '@/common/retry';
import { selectIsOnline } from '@/core/settings/selectors';
import { KeptFocus } from '@/platform/focus';
import { network } from '@/platform/network';
import { warmUpVideoEngine } from '@/platform/video';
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

const preloads: (() => Promise<unknown>)[] = [];

function onDemand<Name extends string>(getFile: () => Promise<Record<Name, ComponentType>>, name: Name) {
  let Loaded: ComponentType | undefined;
  const loadScreen = async () => {
    const file = await load(getFile, name);
    Loaded = file.default;
    return file;
  };
  const Lazy = lazy(loadScreen);
  preloads.push(loadScreen);

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, when this file is loaded
  return function ScreenOnDemand() {
    // Even with its code at hand a lazy one would show the loader first, and React keeps that for 300 ms.
    const [Screen] = useState(() => Loaded ?? Lazy);
    return <Screen />;
  };
}

export const AssetView = onDemand(() => import('@/catalogue/details/AssetView'), 'AssetView');
export const AuthStackScreen = onDemand(() => import('./AuthStackScreen'), 'AuthStackScreen');
export const CorvexMain = onDemand(() => import('@/community/screens/host/CorvexMain'), 'CorvexMain');
export const InterestsSelectorPage = onDemand(
  () => import('@/profiles/interests/InterestsSelectorPage'),
  'InterestsSelectorPage',
);
export const ListingPageView = onDemand(
  () => import('@/catalogue/listing/ListingPageView'),
  'ListingPageView',
);
export const MyStuff = onDemand(() => import('@/downloads/MyStuff'), 'MyStuff');
export const PlanScreen = onDemand(() => import('@/payment/PlanScreen'), 'PlanScreen');
export const PlayerView = onDemand(() => import('@/player/screen/PlayerView'), 'PlayerView');
export const ProfilesList = onDemand(() => import('@/profiles/ProfilesList'), 'ProfilesList');
export const ProfileSettingsStackScreen = onDemand(
  () => import('@/settings/ProfileSettingsStackScreen'),
  'ProfileSettingsStackScreen',
);
export const RegisterStackScreen = onDemand(() => import('./AuthStackScreen'), 'RegisterStackScreen');
export const SearchView = onDemand(() => import('@/catalogue/search/SearchView'), 'SearchView');
export const UpgradeStackComponent = onDemand(
  () => import('@/payment/UpgradeStackComponent'),
  'UpgradeStackComponent',
);
export const WebViewScreen = onDemand(() => import('./WebViewScreen'), 'WebViewScreen');

/** For a quiet moment after the first page: the next tap then waits for no code. */
export async function preloadScreens() {
  // A television may play on from before a restart.
  import('@/casting/followSession').then(({ followSession }) => followSession()).catch(() => {});
  for (const loadScreen of preloads) await loadScreen().catch(() => {});
  await warmUpVideoEngine().catch(() => {});
}

/** A navigator's `screenLayout`: a screen may still be loading, and one that fails leaves the others alone. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <ErrorBoundary>
    <Suspense fallback={<Loading />}>{children}</Suspense>
  </ErrorBoundary>
);

/** The same for a stack, to whose lower screens the viewer returns. */
export const stackScreenLayout = ({ children }: { children: ReactElement }) => (
  <StackScreen>{screenLayout({ children })}</StackScreen>
);

function StackScreen({ children }: { children: ReactElement }) {
  return <KeptFocus isInFront={useIsFocused()}>{children}</KeptFocus>;
}

function Loading() {
  const isOnline = useSelector(selectIsOnline);
  if (!isOnline) return <OfflinePage />;
  return (
    <View style={{ flex: 1, justifyContent: 'center' }}>
      <ScreenLoader />
    </View>
  );
}
