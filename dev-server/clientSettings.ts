import { IDENTITY_PROJECT } from './identity.ts';

/** The settings of a build that talks to this server, whatever address the viewer came by. */
export function clientSettings(origin: string) {
  return {
    API_BASE_URL: `${origin}/api`,
    APP_STATIC_URL: `${origin}/static`,
    APP_ANALYTICS: origin,
    WEB_CLIENT_URL: origin,
    FIREBASE_DYNAMIC_URL: `${origin}/link`,
    OFFLINE_ENABLED: 'false',
    ENVIRONMENT: 'development',
    ANDROID_APP_STORE_URL: `${origin}/static/pages/store`,
    IOS_APP_STORE_URL: `${origin}/static/pages/store`,
    CRASH_REPORT_DSN: `${origin.replace('://', '://public@')}/1`,
    RAZORPAY_KEY: 'development',
    CHECKOUT_PAGE_URL: `${origin}/gateway/`,
    IDENTITY_EMULATOR_URL: origin,
    IDENTITY_API_KEY: 'development',
    IDENTITY_PROJECT_ID: IDENTITY_PROJECT,
    REMOTE_CONFIG_URL: `${origin}/static/remote-config.json`,
    PRODUCT_EVENTS_URL: `${origin}/api/product-events`,
  };
}
