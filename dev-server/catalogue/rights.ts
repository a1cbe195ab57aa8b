/*
 * Decides whether a viewer may watch an entry and, if not, why. rightsTo runs the checks in order
 * and the first that fails gives the answer; the smaller functions also serve on their own, as
 * isSuitable does for collections. The time is always passed in, so the results follow the
 * caller's clock.
 */
import { AssetType, Watchable } from '../../src/common/asset.ts';
import { plans } from '../data/plans.ts';
import type { Viewer } from '../types.ts';
import { type Entry, isLiveEntry } from './entries.ts';

const DEFAULT_COUNTRY = 'GB';
const HOUR = 60 * 60 * 1000;
const EVENT_LENGTH = 3 * HOUR;

export interface Rights {
  watchable: Watchable;
  /** Why playback would be refused. */
  reason?: string;
}

const forbidden = (watchable: Watchable, reason: string): Rights => ({
  watchable,
  reason: `asset_access_forbidden/${reason}`,
});

export const TOO_YOUNG = 'asset_access_forbidden/user_age_restriction_exceeded';

/** Counted from the last full hour, so that there is always an event on air and one to look forward to. */
export function startOfEvent({ title }: Entry, now: number) {
  // At 12:40 a startsIn of 1 means 13:00, and -1 means 11:00, which is on air until 14:00. Zero is
  // a real value, so only undefined means no start.
  return title.startsIn === undefined ? undefined : Math.floor(now / HOUR) * HOUR + title.startsIn * HOUR;
}

export function isOnAir(entry: Entry, now: number) {
  if (!isLiveEntry(entry)) return false;
  // A live entry without a start counts as starting now, which keeps it always on air.
  const start = startOfEvent(entry, now) ?? now;
  return start <= now && now < start + EVENT_LENGTH;
}

export function isInRegion({ title }: Entry, { account }: Viewer) {
  return !title.countries || title.countries.includes(account?.countryCode ?? DEFAULT_COUNTRY);
}

/** Whether the profile may come across it at all. */
export function isSuitable({ title }: Entry, { profile }: Viewer) {
  // Without a profile, or without a rating in it, there is no limit.
  return (title.minAge ?? 0) <= (profile?.maturityRating ?? Number.POSITIVE_INFINITY);
}

/**
 * A show or season has content as soon as one episode does; one without episodes has none.
 */
function hasContent(entry: Entry, now: number): boolean {
  if (entry.type === AssetType.SHOW || entry.type === AssetType.SEASON) {
    return entry.children.some((child) => hasContent(child, now));
  }
  return isLiveEntry(entry) ? isOnAir(entry, now) : !entry.title.comingSoon;
}

export function rightsTo(entry: Entry, viewer: Viewer, now: number): Rights {
  if (entry.title.refusal) return { watchable: Watchable.YES, reason: entry.title.refusal };
  if (!hasContent(entry, now)) return { watchable: Watchable.NO_CONTENT, reason: 'error/validation_error' };
  if (!isInRegion(entry, viewer)) {
    return forbidden(Watchable.NOT_AVAILABLE, 'asset_not_available_in_user_region');
  }
  // Being open to everyone skips the checks of account and plan, but not those of content, region
  // and age.
  const open = entry.access === 'everyone';
  const { account } = viewer;
  if (!open && !account) return forbidden(Watchable.PLAN_UPGRADE_REQUIRED, 'user_unregistered');
  if (!open && !account?.plan?.uuid) return forbidden(Watchable.PLAN_UPGRADE_REQUIRED, 'user_has_no_plan');
  // The plan ends at the very moment of expireAt, not after it.
  if (!open && Date.parse(account?.plan?.expireAt ?? '') <= now) {
    return forbidden(Watchable.PLAN_UPGRADE_REQUIRED, 'user_access_to_plan_expired');
  }
  if (entry.access === 'premium' && account?.plan?.uuid !== plans.premium.rights.uuid) {
    return forbidden(Watchable.PLAN_UPGRADE_REQUIRED, 'asset_not_available_in_user_plan');
  }
  const watchable = open ? Watchable.YES_ANONYMOUS_ACCESS : Watchable.YES;
  // Age leaves watchable as it is and adds only a reason, so a caller has to look at reason as
  // well before it starts playback.
  return isSuitable(entry, viewer) ? { watchable } : { watchable, reason: TOO_YOUNG };
}
