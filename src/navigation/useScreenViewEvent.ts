import type { Route } from '@react-navigation/native';
import { useCallback } from 'react';
import { TrackEvent } from '@/common/analytics';
import { HomeScreenNames } from '@/core/navigation/screenNames';
import { useTracker } from '@/core/tracker/useTracker';
import { tracker } from '@/platform/tracker';

export function useScreenViewEvent() {
  const { getContextData } = useTracker();
  return useCallback(
    (route: Route<string> | undefined) => {
      if (!route?.name) return;
      tracker.sendScreenView(
        { name: capitalize(route.name), type: getType(route) },
        getContextData(TrackEvent.PAGE_VIEW),
      );
    },
    [getContextData],
  );
}

const capitalize = (name: string) => name.charAt(0).toUpperCase() + name.slice(1).toLowerCase();

function getType({ name, params }: Route<string>) {
  if (!params) return capitalize(name);
  const { assetId = '', id = '' } = params as { assetId?: string; id?: string };
  if (name === HomeScreenNames.asset) return assetId;
  return name === HomeScreenNames.page ? id : name;
}
