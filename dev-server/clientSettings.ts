/*
 * Points a client's settings at one origin, so that its API, pages, uploads and events all come
 * back to the address given. The community key and the identity project are imported rather than
 * repeated, which keeps both sides on the same values.
 */
import type { BuildSettings } from '../src/platform/buildSettings/types.ts';
import { COMMUNITY_KEY } from './community/tokens.ts';
import { IDENTITY_PROJECT } from './identity.ts';

/** The settings of a build that talks to this server, whatever address the viewer came by. */
export function clientSettings(origin: string): Partial<BuildSettings> {
  // The origin must not end in a slash, since the paths appended here bring their own. The crash
  // report address gets `public@` between scheme and host, and `/1` as its path.
  return {
    API_BASE_URL: `${origin}/api`,
    APP_STATIC_URL: `${origin}/static`,
    APP_ANALYTICS: origin,
    WEB_CLIENT_URL: origin,
    FIREBASE_DYNAMIC_URL: `${origin}/link`,
    OFFLINE_ENABLED: 'true',
    ENVIRONMENT: 'development',
    ANDROID_APP_STORE_URL: `${origin}/static/pages/store`,
    IOS_APP_STORE_URL: `${origin}/static/pages/store`,
    CRASH_REPORT_DSN: `${origin.replace('://', '://public@')}/1`,
    RAZORPAY_KEY: 'development',
    GOOGLE_SIGN_IN_URL: `${origin}/static/providers/google?client_id=development&scope=openid%20email`,
    FACEBOOK_SIGN_IN_URL: `${origin}/static/providers/facebook?client_id=development&scope=openid%20email`,
    APPLE_SIGN_IN_URL: `${origin}/static/providers/apple?client_id=development&scope=email`,
    CHECKOUT_PAGE_URL: `${origin}/gateway/`,
    CORVEX_KEY: COMMUNITY_KEY,
    CORVEX_URL: `${origin}/api/community`,
    UPLOAD_URL: `${origin}/files`,
    TELEVISION_URL: `${origin}/television`,
    PUSH_EVENTS_URL: `${origin}/dev/push`,
    IDENTITY_EMULATOR_URL: origin,
    IDENTITY_API_KEY: 'development',
    IDENTITY_PROJECT_ID: IDENTITY_PROJECT,
    REMOTE_CONFIG_URL: `${origin}/static/remote-config.json`,
    PRODUCT_EVENTS_URL: `${origin}/api/product-events`,
  };
}
