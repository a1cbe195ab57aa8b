import { hasFailed, mayHaveArrived } from '../../client/CXFeedResponse';
import { SOMETHING_WENT_WRONG } from '../../client/constants';
import { showToastMessage } from '../../store/actions';
import type { FeedStore } from '../../store/ContextProvider';

/** What a press turns on or off. The service only knows "the other way round". */
export interface Toggle {
  /** Of each copy that the store holds, that which the viewer sees first. */
  states(): boolean[];
  /** Turns them all in the store. */
  turn(isOn: boolean): void;
  call(): Promise<unknown>;
  /** What the service has, after a call whose answer may be lost. */
  lookUp(): Promise<boolean | undefined>;
  /** Shown before the service has answered; a further press then takes it back. */
  isShownAtOnce?: boolean;
  message?(isOn: boolean): string;
}

interface Run {
  toggle: Toggle;
  /** What the viewer pressed last. */
  isWanted: boolean;
  outcome: Promise<unknown>;
}

/** Gives the function that presses a toggle, known by its name. */
export function createToggles({ dispatch, subscribe }: Pick<FeedStore, 'dispatch' | 'subscribe'>) {
  const runs = new Map<string, Run>();
  /** Those whose last call was given up: it can still arrive. */
  const unsure = new Set<string>();

  function show({ states, turn }: Toggle, isWanted: boolean) {
    if (states().some((isOn) => isOn !== isWanted)) turn(isWanted);
  }
  const showWanted = ({ toggle, isWanted }: Run) => toggle.isShownAtOnce && show(toggle, isWanted);

  // What is loaded meanwhile doesn't know of it yet.
  subscribe(() => {
    for (const run of runs.values()) showWanted(run);
  });

  /** One call at a time, until the service has what the viewer wants. */
  async function settle(name: string, run: Run) {
    const { toggle } = run;
    let isOn = !run.isWanted;
    let isDone = true;
    let outcome: unknown = {};
    if (unsure.has(name)) isOn = (await toggle.lookUp()) ?? isOn;
    while (isDone && isOn !== run.isWanted) {
      const before = isOn;
      outcome = await toggle.call();
      if (!hasFailed(outcome)) isOn = !before;
      else if (mayHaveArrived(outcome)) {
        unsure.add(name);
        isOn = (await toggle.lookUp()) ?? before;
      }
      isDone = isOn !== before;
    }
    if (isDone) unsure.delete(name);
    run.isWanted = isOn;
    show(toggle, isOn);
    const message = isDone ? toggle.message?.(isOn) : SOMETHING_WENT_WRONG;
    // Offline the store has said so.
    if (message && outcome) dispatch(showToastMessage({ isToast: true, message }));
    return outcome;
  }

  return (name: string, toggle: Toggle): Promise<unknown> => {
    const running = runs.get(name);
    if (running) {
      if (toggle.isShownAtOnce) {
        running.isWanted = !running.isWanted;
        showWanted(running);
      }
      return running.outcome;
    }
    const [isOn] = toggle.states();
    if (isOn === undefined) return Promise.resolve();
    const run: Run = { toggle, isWanted: !isOn, outcome: Promise.resolve() };
    runs.set(name, run);
    showWanted(run);
    run.outcome = settle(name, run).finally(() => runs.delete(name));
    return run.outcome;
  };
}
