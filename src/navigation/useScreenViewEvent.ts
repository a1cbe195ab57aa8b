/*
 * Gives a callback that reports a route to the tracker as a screen view, with its name, its type
 * and the context data. The route of the call before is kept in a ref, so that a mere rewrite of
 * the address can be told from a newly shown screen. A call that reports nothing still replaces
 * that route, so the next one is compared with what was open last, not with what was reported
 * last.
 */
import type { Route } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { TrackEvent } from '@/common/analytics';
import {
  HomeScreenNames,
  RootNavigationScreenNames,
  TabBarNavigatorScreenNames,
} from '@/core/navigation/screenNames';
import { useTracker } from '@/core/tracker/useTracker';
import { tracker } from '@/platform/tracker';

/** Parameters by which browsers keep in a screen's address what it shows. */
const ADDRESS_PARAMS = ['searchQuery', 'choice'];

/** Stacks whose code is loaded on demand: their first screen is still to come. */
const STACKS: readonly string[] = [
  RootNavigationScreenNames.auth,
  RootNavigationScreenNames.register,
  TabBarNavigatorScreenNames.moreTab,
  HomeScreenNames.upgrade,
];

export function useScreenViewEvent() {
  const { getContextData } = useTracker();
  const lastRoute = useRef<Route<string>>(undefined);
  return useCallback(
    (route: Route<string> | undefined) => {
      const before = lastRoute.current;
      lastRoute.current = route;
      if (!route?.name || STACKS.includes(route.name) || isAddressWritten(route, before)) return;
      tracker.sendScreenView(
        { name: capitalize(route.name), type: getType(route) },
        getContextData(TrackEvent.PAGE_VIEW),
      );
    },
    [getContextData],
  );
}

/**
 * Needs the same screen key and exactly one changed parameter. From searchQuery 'a' to 'ab' the
 * names join to 'searchQuery', which is listed; if choice changes as well they join to
 * 'searchQuery,choice', which isn't, so a view is sent.
 */
function isAddressWritten(route: Route<string>, before: Route<string> | undefined) {
  const now: Record<string, unknown> = { ...route.params };
  const then: Record<string, unknown> = { ...before?.params };
  const changed = Object.keys({ ...now, ...then }).filter((name) => now[name] !== then[name]);
  return route.key === before?.key && ADDRESS_PARAMS.includes(changed.join());
}

const capitalize = (name: string) => name.charAt(0).toUpperCase() + name.slice(1).toLowerCase();

function getType({ name, params }: Route<string>) {
  if (!params) return capitalize(name);
  const { assetId = '', id = '' } = params as { assetId?: string; id?: string };
  if (name === HomeScreenNames.asset) return assetId;
  return name === HomeScreenNames.page ? id : name;
}
