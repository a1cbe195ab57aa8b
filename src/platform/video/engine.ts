import type shaka from 'shaka-player/dist/shaka-player.compiled-es2021';

export type Engine = typeof shaka;

let engine: Promise<Engine> | undefined;

export function loadEngine(): Promise<Engine> {
  engine ??= import('shaka-player/dist/shaka-player.compiled-es2021').then(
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

/** Called when a film is likely to be opened soon, so that pressing play doesn't wait for the engine's code. */
export function preloadVideoEngine(): void {
  loadEngine().catch(() => undefined);
}
