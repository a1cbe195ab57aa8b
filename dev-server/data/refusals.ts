/*
 * Turns a list of refusal reasons into film titles, one for each, so that every reason can be
 * reached by picking its film.
 */
import type { Title } from './titles.ts';

/** One film for each reason for which playback can be refused; the file's only readers are testers. */
const refusals = [
  ['refused-plan', 'asset_access_forbidden/asset_not_available_in_user_plan'],
  ['refused-region', 'asset_access_forbidden/asset_not_available_in_user_region'],
  ['refused-plan-region', 'asset_access_forbidden/plan_not_available_in_user_region'],
  ['refused-platform', 'asset_access_forbidden/plan_not_available_for_user_platform'],
  ['refused-expired', 'asset_access_forbidden/user_access_to_plan_expired'],
  ['refused-unregistered', 'asset_access_forbidden/user_unregistered'],
  ['refused-no-plan', 'asset_access_forbidden/user_has_no_plan'],
  ['refused-age', 'asset_access_forbidden/user_age_restriction_exceeded'],
  ['refused-validation', 'error/validation_error'],
  ['refused-limit', 'stream/limit-exceeded'],
  ['refused-unknown', 'stream/unavailable'],
] as const;

/**
 * The reason goes both into the name, where a tester can read it, and into the refusal field. The
 * pair for 'refused-age' becomes a film called "Refused:
 * asset_access_forbidden/user_age_restriction_exceeded". A new reason needs only a new pair above,
 * with an id of its own.
 */
export const refusedTitles: Title[] = refusals.map(([id, refusal]) => ({
  id,
  type: 'MOVIE',
  name: { en: `Refused: ${refusal}`, pl: `Odmowa: ${refusal}` },
  genres: ['Drama'],
  access: 'everyone',
  pictures: 'none',
  refusal,
}));
