import { type ComponentType, lazy, useState } from 'react';
import { findTelevision } from '@/casting/findTelevision';
import { retry } from '@/common/retry';
import { network } from '@/platform/network';

// Screens whose code is loaded when they are first opened.

/** Without a connection the file is asked for until it comes. */
async function load<Name extends string>(
  getFile: () => Promise<Record<Name, ComponentType>>,
  name: Name,
): Promise<{ default: ComponentType }> {
  let wasConnected: boolean | null = true;
  const getOnce = () =>
    getFile().catch(async (error) => {
      wasConnected = await network.isConnected();
      throw error;
    });
  try {
    return { default: (await retry(getOnce))[name] };
  } catch (error) {
    // By now the connection may be back, which says nothing about the last try.
    if (wasConnected) throw error;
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
  // A television may play on from before a restart, and a press on play would wait to know it.
  void findTelevision();
  import('@/casting/followSession').then(({ followSession }) => followSession()).catch(() => {});
  for (const loadScreen of preloads) await loadScreen().catch(() => {});
  await import('@/platform/video').then(({ warmUpVideoEngine }) => warmUpVideoEngine()).catch(() => {});
}
