/*
 * Builds the state that a backend begins with, using the given moment for accounts and community.
 * Accounts are keyed by uid, which is how findViewer() looks them up; the libraries are kept as
 * passed, not copied.
 */
import { seedFiles } from './community/seed/documents.ts';
import { seedCommunity } from './community/seed/seedCommunity.ts';
import { seededAccounts, seededLogins } from './data/accounts.ts';
import type { State } from './types.ts';

export function createState(now: number, libraries: State['libraries']): State {
  return {
    accounts: Object.fromEntries(seededAccounts(now).map((account) => [account.uid, account])),
    libraries,
    purchases: {},
    cards: { [seededLogins.solo.uid]: '4242' },
    redeemedPins: [],
    community: seedCommunity(now),
    files: seedFiles(),
    failures: [],
    received: { requests: [], events: [], crashes: [], productEvents: [] },
  };
}
