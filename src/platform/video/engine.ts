import type shaka from 'shaka-player/dist/shaka-player.compiled-es2021';
import { retry } from '@/common/retry';

export type Engine = typeof shaka;

let engine: Promise<Engine> | undefined;

export function loadEngine(): Promise<Engine> {
  engine ??= retry(() => import('shaka-player/dist/shaka-player.compiled-es2021')).then(
    ({ default: loaded }) => {
      loaded.polyfill.installAll();
      return loaded;
    },
    (error: unknown) => {
      engine = undefined;
      throw error;
    },
  );
  return engine;
}

/** Called when a film is being opened: the engine's code comes while the backend looks for the stream. */
export function preloadVideoEngine(): void {
  loadEngine().catch(() => undefined);
}

/** For a quiet moment: its first use takes longer than the next, which is then a film's. */
export async function warmUpVideoEngine(): Promise<void> {
  const { Player } = await loadEngine();
  const player = new Player();
  await player.attach(document.createElement('video'));
  await player.destroy();
}
