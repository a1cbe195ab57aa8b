/*
 * Keeps the last known state in an observable, so that isOn can answer at once although the
 * platform tells it only by promise and event. Until the first answer it says false.
 */
import { AccessibilityInfo } from 'react-native';
import { createObservable } from '@/common/observed';
import type { ScreenReader } from './types';

const isOn = createObservable(false);
AccessibilityInfo.isScreenReaderEnabled().then(isOn.set, () => {});
AccessibilityInfo.addEventListener('screenReaderChanged', isOn.set);

export const screenReader: ScreenReader = { isOn: isOn.current };
