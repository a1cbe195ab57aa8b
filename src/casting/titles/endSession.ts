import { cast } from '@/platform/cast';

/** Milliseconds; then the next session begins without the end of this one. */
const PATIENCE = 10_000;

/** Resolves once the television has been left, which is later than the platform's own answer. */
export async function endSession(): Promise<void> {
  const id = cast.session.current()?.id;
  if (id === undefined) return;
  let stop = () => {};
  const isOver = new Promise<void>((resolve) => {
    const unsubscribe = cast.session.subscribe(() => cast.session.current()?.id !== id && resolve());
    const limit = setTimeout(resolve, PATIENCE);
    stop = () => {
      unsubscribe();
      clearTimeout(limit);
    };
  });
  try {
    await cast.endCurrentSession();
    await isOver;
  } finally {
    stop();
  }
}
