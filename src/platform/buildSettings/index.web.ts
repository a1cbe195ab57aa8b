import { appConfig } from '@/platform/appConfig';
import { readSettings } from './readSettings';

// Written by /settings.js beside the page, so that one build serves every deployment and test.
const { settings }: { settings?: Record<string, unknown> } = window as object;

export const buildSettings = readSettings({
  WEB_CLIENT_URL: window.location.origin,
  ...appConfig.extra?.buildSettings,
  ...settings,
});
