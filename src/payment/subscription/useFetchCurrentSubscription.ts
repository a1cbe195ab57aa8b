/*
 * Keeps the account's subscription in the store and gives components its loading state and error.
 * The effect asks through loadOnce, which shares a running request between components, while
 * refresh calls load directly and so sends a request of its own. Either way load writes the answer
 * to the store, from where the selector brings it back to the components. Two module variables are
 * shared by all users of the hook: the request that is running and the set of answers that came
 * outdated.
 */
import { useCallback, useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import type { Store } from 'redux';
import { captureError, Severity } from '@/core/errors/captureError';
import { setUserSubscription } from '@/core/user/actions';
import type { Subscription, UserState } from '@/core/user/records';
import { selectFirebaseUserId, selectUserLoggedIn, selectUserSubscription } from '@/core/user/selectors';
import { selectAccount } from '@/core/user/viewer';
import { useIsAppLeft } from '@/platform/appState/useIsAppLeft';
import { getCurrentSubscription } from './service';

interface WithUser {
  user: UserState;
}

interface Outcome {
  subscription?: Subscription;
  error?: unknown;
}

/**
 * Without a date the time is NaN, and the comparison is false: such a subscription never counts as
 * outdated.
 */
const isOutdated = ({ nextPaymentDate = '' }: Subscription) =>
  new Date(nextPaymentDate).getTime() < Date.now();

/** A backend that goes on naming a past date would be asked without end. */
const cameOutdated = new WeakSet<Subscription>();

/** Loads the account's subscription into the store; with `fetchOnMount` as soon as it is missing or outdated there. */
export function useFetchCurrentSubscription(fetchOnMount = true) {
  const store = useStore<WithUser>();
  const subscription = useSelector(selectUserSubscription);
  const isLoggedIn = useSelector(selectUserLoggedIn);
  const account = useSelector(selectFirebaseUserId);
  const userId = isLoggedIn ? account : undefined;
  const [isLoading, setIsLoading] = useState(!subscription);
  const [error, setError] = useState<unknown>();

  // Relies on load turning failures into an outcome; a rejected promise would leave isLoading
  // true.
  const follow = useCallback(async (load: Promise<Outcome>) => {
    setIsLoading(true);
    const outcome = await load;
    setError(outcome.error);
    setIsLoading(false);
    return outcome.subscription;
  }, []);

  const refresh = useCallback(
    async () => (userId ? follow(load(store, userId)) : undefined),
    [store, userId, follow],
  );

  // A screen may have been left open until the next payment was due.
  const isLeft = useIsAppLeft();
  useEffect(() => {
    if (subscription) setIsLoading(false);
    // Coming back to the app changes isLeft and runs the effect again, which is when a date that
    // has passed meanwhile is noticed.
    if (!fetchOnMount || !userId || isLeft) return;
    // A failure changes none of the effect's dependencies, so it isn't retried at once. An
    // outdated subscription is replaced without follow: the old one stays on show and isLoading
    // false.
    if (!subscription) follow(loadOnce(store, userId));
    else if (isOutdated(subscription) && !cameOutdated.has(subscription)) loadOnce(store, userId);
  }, [subscription, fetchOnMount, userId, isLeft, store, follow]);

  return { subscription, isLoading, error, refresh };
}

async function load(store: Store<WithUser>, userId: string): Promise<Outcome> {
  try {
    const subscription = await getCurrentSubscription();
    // Marked before the dispatch, which can set off the effect that looks it up. The set compares
    // by identity, so the store has to hold this very object.
    if (isOutdated(subscription)) cameOutdated.add(subscription);
    // The account may have changed during the request; its answer must not land in the next one's
    // state.
    if (selectAccount(store.getState()) === userId) store.dispatch(setUserSubscription(subscription));
    return { subscription };
  } catch (error) {
    captureError(error, 'hooks/useFetchCurrentSubscription', Severity.Error);
    return { error };
  }
}

let running: { userId: string; outcome: Promise<Outcome> } | undefined;

/** The rows of a list are mounted together and share one request. */
function loadOnce(store: Store<WithUser>, userId: string) {
  if (running?.userId !== userId) {
    const started = { userId, outcome: load(store, userId) };
    running = started;
    started.outcome.finally(() => {
      // A slow request of a former account may end after the next account's has begun, and must
      // not clear that one.
      if (running === started) running = undefined;
    });
  }
  return running.outcome;
}
