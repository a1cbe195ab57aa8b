import { hasFailed, mayHaveArrived } from '../../client/CXFeedResponse';
import { SOMETHING_WENT_WRONG } from '../../client/constants';
import { showToastMessage } from '../../store/actions';
import type { CXDispatch } from '../../store/ContextProvider';

/** What a press turns on or off. The service only knows "the other way round". */
export interface Toggle {
  /** As the viewer sees it; nothing where it isn't held (any more). */
  isOn(): boolean | undefined;
  /** Turns it in the store. */
  turn(): void;
  call(): Promise<unknown>;
  /** What the service has, after a call whose answer may be lost. */
  lookUp(): Promise<boolean | undefined>;
  /** Shown before the service has answered; a further press then takes it back. */
  isShownAtOnce?: boolean;
  message?(isOn: boolean): string;
}

interface Run {
  /** What the viewer pressed last. */
  isWanted: boolean;
  outcome: Promise<unknown>;
}

/** Gives the function that presses a toggle, known by its name. */
export function createToggles(dispatch: CXDispatch) {
  const runs = new Map<string, Run>();

  function show({ isOn, turn }: Toggle, isWanted: boolean) {
    const isShown = isOn();
    if (isShown !== undefined && isShown !== isWanted) turn();
  }

  /** One call at a time, until the service has what the viewer wants. */
  async function settle(toggle: Toggle, run: Run) {
    let isOn = !run.isWanted;
    let isDone = true;
    let outcome: unknown;
    while (isDone && isOn !== run.isWanted) {
      const before = isOn;
      outcome = await toggle.call();
      if (!hasFailed(outcome)) isOn = !before;
      else if (mayHaveArrived(outcome)) isOn = (await toggle.lookUp()) ?? before;
      isDone = isOn !== before;
    }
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
        show(toggle, running.isWanted);
      }
      return running.outcome;
    }
    const isOn = toggle.isOn();
    if (isOn === undefined) return Promise.resolve();
    const run: Run = { isWanted: !isOn, outcome: Promise.resolve() };
    runs.set(name, run);
    if (toggle.isShownAtOnce) show(toggle, run.isWanted);
    run.outcome = settle(toggle, run).finally(() => runs.delete(name));
    return run.outcome;
  };
}
