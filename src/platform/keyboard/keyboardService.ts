/*
 * Tells which behavior makes room for the keyboard on the current system, apart for screens and
 * modals.
 */
import { os } from '@/platform/os';

/**
 * The constant gives the values at run time, the type of the same name allows just these three
 * strings.
 */
export const KeyboardBehaviorType = { HEIGHT: 'height', POSITION: 'position', PADDING: 'padding' } as const;
export type KeyboardBehaviorType = (typeof KeyboardBehaviorType)[keyof typeof KeyboardBehaviorType];

interface KeyboardService {
  readonly keyboardBehavior: KeyboardBehaviorType;
  readonly modalKeyboardBehavior: KeyboardBehaviorType;
}

export const AndroidKeyboardService: KeyboardService = {
  keyboardBehavior: KeyboardBehaviorType.HEIGHT,
  modalKeyboardBehavior: KeyboardBehaviorType.PADDING,
};

export const iOSKeyboardService: KeyboardService = {
  keyboardBehavior: KeyboardBehaviorType.PADDING,
  modalKeyboardBehavior: KeyboardBehaviorType.PADDING,
};

/**
 * Whatever isn't "ios" gets the Android choice.
 */
const current = () => (os() === 'ios' ? iOSKeyboardService : AndroidKeyboardService);

/**
 * Getters ask for the system at each read, so nothing is settled while modules load.
 */
export const keyboardService: KeyboardService = {
  get keyboardBehavior() {
    return current().keyboardBehavior;
  },
  get modalKeyboardBehavior() {
    return current().modalKeyboardBehavior;
  },
};
