// Lets this file import others: Expo compiles it alone.
import 'tsx/cjs';
import type { ExpoConfig } from 'expo/config';
import { finishPhoneProjects } from './scripts/finishPhoneProjects';
import { type BuildSettings, buildSettingNames } from './src/platform/buildSettings/types';

const { env } = process;

/** What a deployment sets; the browser build can also be given it by /settings.js beside the page. */
const buildSettings: Partial<BuildSettings> = {
  // The page without a connection leads to the downloads unless it is told that there are none.
  OFFLINE_ENABLED: 'false',
  ...Object.fromEntries(buildSettingNames.flatMap((name) => (env[name] ? [[name, env[name]]] : []))),
};

for (const [name, value] of Object.entries(buildSettings)) {
  if (name.endsWith('_URL') && !/^\/|:\/\//.test(value)) {
    throw new Error(`${name} is no address: "${value}". Does it lack "https://"?`);
  }
}

/** Where the links come from that open the app. */
const linkOrigins = [buildSettings.WEB_CLIENT_URL, buildSettings.FIREBASE_DYNAMIC_URL]
  .filter((address) => address !== undefined)
  .map((address) => new URL(address));

const fontWeights = { Light: 300, Regular: 400, Medium: 500, Bold: 700 };

/** Built in, each face with its weight: fetched at the start, Android would draw bold texts in the system's font. */
const androidFonts = Object.entries({
  DMSans: 'dm-sans',
  Montserrat: 'montserrat',
  Roboto: 'roboto',
}).flatMap(([font, folder]) =>
  Object.entries(fontWeights).map(([name, weight]) => ({
    fontFamily: `${font}-${name}`,
    fontDefinitions: [
      {
        path: require.resolve(`@expo-google-fonts/${folder}/${weight}${name}/${font}_${weight}${name}.ttf`),
        weight,
      },
    ],
  })),
);

const appId = env.APP_ID || 'com.example.streaming';
const buildNumber = env.BUILD_NUMBER || '1';
const background = '#0b0d12';

/** What iPhones say when they ask for a permission. */
const permissions = {
  en: {
    NSPhotoLibraryUsageDescription: 'Choose a picture or a film for a post or your profile',
    NSLocalNetworkUsageDescription: 'Find televisions in your network and play films there',
    // Web pages let one save their pictures, and without this iOS would end the app.
    NSPhotoLibraryAddUsageDescription: 'Save a picture from a web page',
    // Apple refuses the picker's and the payment library's code without these, although nobody is ever asked.
    NSCameraUsageDescription: 'Take a picture for a post or your profile',
    NSLocationWhenInUseUsageDescription: 'Protect your payments from fraud',
  },
  pl: {
    NSPhotoLibraryUsageDescription: 'Wybierz zdjęcie lub film do wpisu albo profilu',
    NSLocalNetworkUsageDescription: 'Znajdź telewizory w swojej sieci i odtwarzaj na nich filmy',
    NSPhotoLibraryAddUsageDescription: 'Zapisz obraz ze strony internetowej',
    NSCameraUsageDescription: 'Zrób zdjęcie do wpisu albo profilu',
    NSLocationWhenInUseUsageDescription: 'Chroń swoje płatności przed oszustwami',
  },
};

const config: ExpoConfig = {
  name: env.APP_NAME || 'mobile',
  slug: 'mobile',
  version: env.APP_VERSION || '1.0.0',
  orientation: 'default',
  userInterfaceStyle: 'dark',
  icon: './assets/icon.png',
  backgroundColor: background,
  platforms: ['ios', 'android', 'web'],
  locales: { en: { ios: permissions.en }, pl: { ios: permissions.pl } },
  ios: {
    bundleIdentifier: appId,
    buildNumber,
    supportsTablet: true,
    // Else an iPad lets no app choose how it lies, and films fill it upright.
    requireFullScreen: true,
    googleServicesFile: env.GOOGLE_SERVICES_PLIST || './assets/services/GoogleService-Info.plist',
    associatedDomains: linkOrigins.map(({ hostname }) => `applinks:${hostname}`),
    entitlements: { 'com.apple.developer.applesignin': ['Default'] },
    infoPlist: { UIBackgroundModes: ['audio'], ...permissions.en },
    config: { usesNonExemptEncryption: false },
  },
  android: {
    intentFilters: linkOrigins.map(({ protocol, hostname }) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: { scheme: protocol.slice(0, -1), host: hostname },
    })),
    package: appId,
    // It would take along who is signed in, to whichever phone it is restored on.
    allowBackup: false,
    versionCode: Number(buildNumber),
    // Libraries and the project's template bring them along, and nothing here uses them.
    blockedPermissions: [
      'android.permission.CAMERA',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.VIBRATE',
      'android.permission.WRITE_EXTERNAL_STORAGE',
      'com.google.android.gms.permission.AD_ID',
    ],
    googleServicesFile: env.GOOGLE_SERVICES_JSON || './assets/services/google-services.json',
    adaptiveIcon: {
      foregroundImage: './assets/icon-android.png',
      monochromeImage: './assets/icon-android.png',
      backgroundColor: background,
    },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
  extra: { buildSettings },
  plugins: [
    [
      'expo-build-properties',
      {
        // For a service in one's own network, such as that of `npm start`.
        android: { usesCleartextTraffic: buildSettings.API_BASE_URL?.startsWith('http:') },
        ios: {
          useFrameworks: 'static',
          // iOS 27 ends apps without it.
          enableSceneSupport: true,
          // Their packages name none. The cast package is written for this major version, and not every version of
          // the payment library links for Intel's simulators.
          extraPods: [
            { name: 'google-cast-sdk', version: '~> 4.3' },
            { name: 'razorpay-pod', version: '1.5.7' },
          ],
          forceStaticLinking: ['RNFBApp', 'RNFBAuth', 'RNFBAnalytics', 'RNFBMessaging', 'RNFBRemoteConfig'],
        },
      },
    ],
    // Before Firebase's messaging, which lets it have its icon and colour.
    [
      'expo-notifications',
      { icon: './assets/notification.png', color: '#ffffff', enableBackgroundRemoteNotifications: true },
    ],
    '@react-native-firebase/messaging',
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    '@react-native-firebase/auth',
    ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
    [
      '@sentry/react-native/expo',
      {
        organization: env.CRASH_REPORT_ORGANIZATION || 'example',
        project: env.CRASH_REPORT_PROJECT || 'mobile',
        disableAutoUpload: !env.SENTRY_AUTH_TOKEN,
      },
    ],
    [
      'react-native-fbsdk-next',
      {
        // Its part for iPhones runs at every launch and stops the app without them.
        appID: env.FACEBOOK_APP_ID || '1',
        clientToken: env.FACEBOOK_CLIENT_TOKEN || 'none',
        displayName: env.APP_NAME || 'mobile',
      },
    ],
    [
      'react-native-google-cast',
      {
        receiverAppId: env.CAST_RECEIVER_ID || 'CC1AD845',
        androidPlayServicesCastFrameworkVersion: '22.0.0',
        expandedController: false,
        iosSuspendSessionsWhenBackgrounded: false,
      },
    ],
    ['expo-media-control', { enableBackgroundAudio: true }],
    ['expo-image-picker', { microphonePermission: false }],
    'react-native-compressor',
    ['react-native-video', { enableBackgroundAudio: true, enableAndroidPictureInPicture: true }],
    ['expo-splash-screen', { image: './assets/splash.png', imageWidth: 160, backgroundColor: background }],
    ['expo-font', { android: { fonts: androidFonts } }],
    'expo-localization',
    ['expo-secure-store', { faceIDPermission: false }],
  ],
};

export default finishPhoneProjects(config);
