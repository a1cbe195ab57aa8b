import { wait } from '@/common/wait';
import { hasCast } from './hasCast';

/** Milliseconds for which a press on play may seem to do nothing. */
const PATIENCE = 2000;

let search: Promise<void> | undefined;
let isOver = false;

/** Nothing once it is known whether a television plays on from before a restart; until then, what to wait for. */
export function findTelevision(): Promise<void> | undefined {
  if (isOver) return undefined;
  search ??= Promise.race([look(), wait(PATIENCE)])
    .catch(() => {})
    .finally(() => {
      isOver = true;
    });
  return search;
}

async function look() {
  if (!(await hasCast())) return;
  const { findSession } = await import('./followSession');
  await findSession();
}
