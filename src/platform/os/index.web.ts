/*
 * Takes the system from the build settings; whatever isn't "ios" counts as Android.
 */
import { buildSettings } from '@/platform/buildSettings';
import type { Os } from './types';

export const os: Os = () => (buildSettings.OPERATING_SYSTEM === 'ios' ? 'ios' : 'android');
