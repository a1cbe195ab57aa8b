/*
 * Passes what CXFeedAnalytics tracks on to the app's productEvents for as long as the hook is
 * mounted, with names and values brought into their form.
 */
import { useEffect } from 'react';
import { productEvents } from '@/platform/productEvents';
import { CXFeedAnalytics, type Properties } from '../../client/analytics';

/**
 * A missing value becomes an empty text; a list becomes one text, parted by commas.
 */
const toText = (value: Properties[keyof Properties] = '') =>
  typeof value === 'string'
    ? value
    : value.map((item) => (typeof item === 'string' ? item : item.name)).join(', ');

/** What members do in the feed goes where the app's other events go. */
export function useProductEvents() {
  useEffect(
    () =>
      CXFeedAnalytics.subscribe((event, properties) => {
        const params = Object.entries(properties).map(([name, value]) => [name, toText(value)]);
        productEvents.log(event.toLowerCase().replaceAll(' ', '_'), Object.fromEntries(params));
      }),
    [],
  );
}
