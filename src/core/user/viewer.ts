import type { UserState } from './records';

/**
 * For whom the backend answers: the account, and of the profile all that decides what it may see.
 * An answer is worth keeping only while this text stays the same.
 */
export function selectViewer({ user }: { user: UserState }): string {
  const { uuid, language, maturityRating, interests = [] } = user.currentProfile ?? {};
  return JSON.stringify([user.firebaseUser?.uid, uuid, language, maturityRating, interests]);
}

export function selectAccount({ user }: { user: UserState }): string {
  return user.firebaseUser?.uid ?? '';
}

/**
 * Whether it is settled who is watching. Before that a catalogue page could hold titles for another age, so
 * nothing of the catalogue is asked for. An account that could not be registered has no profiles to wait for.
 */
export function selectIsViewerKnown({ user }: { user: UserState }): boolean {
  const { firebaseUser, currentProfile, registrationError } = user;
  return !!firebaseUser && (firebaseUser.isAnonymous || !!currentProfile || !!registrationError);
}
