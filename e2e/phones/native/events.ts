/*
 * Passes native events and the app's start to modules that the app registered by name; before they
 * are registered, both do nothing.
 */
import { guard, type Loose } from './machine.ts';

const callable: Record<string, () => Loose> = {};

/** The app's own modules that the native half calls. */
export function keepCallable(name: string, load: () => Loose) {
  callable[name] = load;
}

export function emit(name: string, ...body: unknown[]) {
  guard(() => callable.RCTDeviceEventEmitter?.().emit(name, ...body));
}

export const startApp = () =>
  guard(() => callable.AppRegistry?.().runApplication('main', { rootTag: 1, initialProps: {} }));
