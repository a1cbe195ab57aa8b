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
}

export type Owner = Pick<Place, 'account' | 'profile' | 'isGuess'>;

/** Milliseconds. The backend dates a place by its arrival, up to so long after it was sent. */
const LONGEST_WAY = 30_000;

/** Not for two that are so close that both may be this device's. */
export const isLater = ({ createdAt = 0 }: ContinueWatchingItem, before: ContinueWatchingItem) =>
  createdAt > (before.createdAt ?? 0) + LONGEST_WAY;

/** The oldest first. */
export function reducePlaces(places: Place[], action: UnknownAction): Place[] {
  if (placeLeft.match(action)) return replacePlace(places, action.payload);
  if (placeSent.match(action)) return followPlace(places, action.payload, action.sentAt);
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

/** Those behind a place that is sent count from then on: else it would seem newer, once it has arrived. */
function followPlace(places: Place[], sent: Place, sentAt: number): Place[] {
  const isBehind = (held: Place) =>
    titleOf(held) === titleOf(sent) &&
    held.account === sent.account &&
    held.profile === sent.profile &&
    held.createdAt > sent.createdAt;
  if (!places.some(isBehind)) return places;
  return places.map((held, index) =>
    isBehind(held) ? { ...held, createdAt: Math.max(held.createdAt, sentAt + index) } : held,
  );
}
