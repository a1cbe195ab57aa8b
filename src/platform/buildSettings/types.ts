/**
 * Lists the setting names for both run time and types: `readSettings` walks through the list, and
 * `BuildSettings` takes its keys from it, so a name added here is read and typed together.
 */
export const buildSettingNames = [
  'API_BASE_URL',
  'APP_STATIC_URL',
  'APP_ANALYTICS',
  'WEB_CLIENT_URL',
  'FIREBASE_DYNAMIC_URL',
  'OFFLINE_ENABLED',
  'ENVIRONMENT',
  'NODE_ENV',
  'CRASH_REPORT_DSN',
  'ANDROID_APP_STORE_URL',
  'IOS_APP_STORE_URL',
  'GOOGLE_AUTH_WEB_CLIENT_ID',
  'FACEBOOK_APP_ID',
  'RAZORPAY_KEY',
  'CHECKOUT_PAGE_URL',
  'CORVEX_KEY',
  'IDENTITY_EMULATOR_URL',
  'IDENTITY_API_KEY',
  'IDENTITY_PROJECT_ID',
  'REMOTE_CONFIG_URL',
  'PRODUCT_EVENTS_URL',
  'OPERATING_SYSTEM',
] as const;

/** A setting that nobody gave is an empty text. */
export type BuildSettings = Readonly<Record<(typeof buildSettingNames)[number], string>>;
