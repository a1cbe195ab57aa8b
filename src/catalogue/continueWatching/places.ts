import type { UnknownAction } from 'redux';
import { ContinueWatchingEvent, type Frame } from '@/common/asset';
import { placeLeft, placeSent, placeSettled, placesRecalled } from './actions';
import { type ContinueWatchingItem, isHalfWatched, titleOf } from './records';

/**
 * Where somebody has left a film or an episode. It is noted at once, online or not, in the store and on the device, and
 * is shown on top of what the backend has. Each film or show has a sender, which brings its places to the backend, the
 * oldest first, as soon as there is a connection. A place goes once the backend has taken it, refuses it for good, or
 * has a newer one from another device.
 */
export interface Place extends ContinueWatchingItem {
  account: string;
  /** Nothing for accounts without profiles. */
  profile?: string;
  /** Nobody could choose a profile: this one watched here last. Unless it is the only one, the place stays here. */
  isGuess?: boolean;
  frames?: Frame[];
  /** When it was left. */
  createdAt: number;
  /** What this device knew of the film when it was left, and has sent of the film or show since. */
  known?: string[];
}

export type Owner = Pick<Place, 'account' | 'profile' | 'isGuess'>;

/** The next episode goes to the backend with the second where it was left before. */
export const nameOf = ({ assetUuid, currentSecond, event }: ContinueWatchingItem) =>
  `${assetUuid} ${event === ContinueWatchingEvent.NEXT_INITIALIZED ? event : currentSecond}`;

/** The backend dates a place by its arrival: one from here can seem newer than those left after it. */
export const isKnown = (item: ContinueWatchingItem, { known }: Place) => !!known?.includes(nameOf(item));

/** Whether another device was there later. */
export const isOvertaken = (place: Place, item: ContinueWatchingItem) =>
  (item.createdAt ?? 0) > place.createdAt && !isKnown(item, place);

/** The oldest first. */
export function reducePlaces(places: Place[], action: UnknownAction): Place[] {
  if (placeLeft.match(action)) {
    const place = action.payload;
    const { known = place.known } = places.findLast((held) => isOfSameTitle(held, place)) ?? {};
    return replacePlace(places, { ...place, known });
  }
  if (placeSent.match(action)) {
    const place = action.payload;
    return places.map((held) =>
      isOfSameTitle(held, place) ? { ...held, known: [...new Set(held.known).add(nameOf(place))] } : held,
    );
  }
  if (placeSettled.match(action)) {
    const { assetUuid, createdAt } = action.payload;
    return places.filter((held) => held.assetUuid !== assetUuid || held.createdAt !== createdAt);
  }
  if (placesRecalled.match(action)) {
    const all = [...places, ...action.payload.places].sort((a, b) => a.createdAt - b.createdAt);
    return all.reduce(replacePlace, []);
  }
  return places;
}

/** Of each viewer's title only the newest place is held; a guess replaces none that is sure. */
function replacePlace(places: Place[], place: Place): Place[] {
  const isReplaced = (held: Place) =>
    held.assetUuid === place.assetUuid &&
    held.account === place.account &&
    held.profile === place.profile &&
    (held.isGuess || !place.isGuess);
  const others = places.filter((held) => !isReplaced(held));
  const before = places.find(isReplaced);
  // The next episode is offered from where it was left.
  if (place.event === ContinueWatchingEvent.NEXT_INITIALIZED && isHalfWatched(before)) {
    const { currentSecond, event } = before;
    return [...others, { ...place, currentSecond, event }];
  }
  return [...others, place];
}

const isOfSameTitle = (held: Place, place: Place) =>
  titleOf(held) === titleOf(place) &&
  held.account === place.account &&
  // Guesses are only sent for an account's single profile.
  (held.profile === place.profile || !!(held.isGuess && place.isGuess));
