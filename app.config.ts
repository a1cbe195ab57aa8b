import type { ExpoConfig } from 'expo/config';

const { env } = process;

/** Texts that a deployment sets; the browser build can also be given them by /settings.js beside the page. */
const buildSettings = {
  API_BASE_URL: env.API_BASE_URL ?? 'http://localhost:8080/api',
  APP_STATIC_URL: env.APP_STATIC_URL ?? 'http://localhost:8080/static',
  APP_ANALYTICS: env.APP_ANALYTICS ?? '',
  WEB_CLIENT_URL: env.WEB_CLIENT_URL ?? 'http://localhost:8080',
  FIREBASE_DYNAMIC_URL: env.FIREBASE_DYNAMIC_URL ?? '',
  OFFLINE_ENABLED: env.OFFLINE_ENABLED ?? 'false',
  ENVIRONMENT: env.ENVIRONMENT ?? 'development',
  NODE_ENV: env.NODE_ENV ?? 'development',
  CRASH_REPORT_DSN: env.CRASH_REPORT_DSN ?? '',
  ANDROID_APP_STORE_URL: env.ANDROID_APP_STORE_URL ?? '',
  IOS_APP_STORE_URL: env.IOS_APP_STORE_URL ?? '',
  RAZORPAY_KEY: env.RAZORPAY_KEY ?? '',
  IDENTITY_EMULATOR_URL: env.IDENTITY_EMULATOR_URL ?? '',
  IDENTITY_API_KEY: env.IDENTITY_API_KEY ?? '',
  IDENTITY_PROJECT_ID: env.IDENTITY_PROJECT_ID ?? '',
  REMOTE_CONFIG_URL: env.REMOTE_CONFIG_URL ?? '',
  PRODUCT_EVENTS_URL: env.PRODUCT_EVENTS_URL ?? '',
};

/** Where the links come from that open the app. */
const linkOrigins = [buildSettings.WEB_CLIENT_URL, buildSettings.FIREBASE_DYNAMIC_URL]
  .filter(Boolean)
  .map((address) => new URL(address));

const appId = env.APP_ID ?? 'com.example.streaming';
const background = '#0b0d12';

const config: ExpoConfig = {
  name: env.APP_NAME ?? 'mobile',
  slug: 'mobile',
  version: '1.0.0',
  orientation: 'default',
  userInterfaceStyle: 'dark',
  icon: './assets/icon.png',
  backgroundColor: background,
  platforms: ['ios', 'android', 'web'],
  ios: {
    bundleIdentifier: appId,
    supportsTablet: true,
    googleServicesFile: env.GOOGLE_SERVICES_PLIST ?? './assets/services/GoogleService-Info.plist',
    associatedDomains: linkOrigins.map(({ hostname }) => `applinks:${hostname}`),
    infoPlist: { UIBackgroundModes: ['audio'] },
  },
  android: {
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: linkOrigins.map(({ protocol, hostname }) => ({
          scheme: protocol.slice(0, -1),
          host: hostname,
        })),
      },
    ],
    package: appId,
    googleServicesFile: env.GOOGLE_SERVICES_JSON ?? './assets/services/google-services.json',
  },
  web: { bundler: 'metro', output: 'single' },
  extra: { buildSettings },
  plugins: [
    [
      'expo-build-properties',
      {
        ios: {
          useFrameworks: 'static',
          forceStaticLinking: ['RNFBApp', 'RNFBAuth', 'RNFBAnalytics', 'RNFBRemoteConfig'],
        },
      },
    ],
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    '@react-native-firebase/auth',
    '@react-native-firebase/analytics',
    [
      '@sentry/react-native/expo',
      {
        organization: env.CRASH_REPORT_ORGANIZATION ?? 'example',
        project: env.CRASH_REPORT_PROJECT ?? 'mobile',
      },
    ],
    ['react-native-video', { enableBackgroundAudio: true, enableAndroidPictureInPicture: true }],
    'expo-localization',
    'expo-secure-store',
  ],
};

export default config;
