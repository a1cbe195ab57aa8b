// Makes the Android and iOS projects, away from those that a developer may have, and reads what they ask of a phone.
import { cpSync, existsSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import path from 'node:path';
import { quietExpo, root, run } from './setUp.mjs';

const folder = path.join(root, '.cache/phones');
const read = (file) => readFileSync(path.join(folder, file), 'utf8');

const host = 'watch.example.com';
const settings = {
  ...quietExpo,
  APP_NAME: 'mobile',
  WEB_CLIENT_URL: `https://${host}`,
  // An operator's own app and its files aren't there.
  APP_ID: '',
  GOOGLE_SERVICES_JSON: '',
  GOOGLE_SERVICES_PLIST: '',
  GOOGLE_AUTH_WEB_CLIENT_ID: '',
};

const ownModules = readdirSync(path.join(root, 'modules')).map((name) => path.join(root, 'modules', name));

/** A library can bring others unasked, and then every viewer is asked for them. */
const knownPermissions = [
  'ACCESS_NETWORK_STATE',
  'ACCESS_WIFI_STATE',
  'FOREGROUND_SERVICE',
  'FOREGROUND_SERVICE_DATA_SYNC',
  'FOREGROUND_SERVICE_MEDIA_PLAYBACK',
  'INTERNET',
  'POST_NOTIFICATIONS',
  'RECEIVE_BOOT_COMPLETED',
  'WAKE_LOCK',
];

/** Libraries hold the code for these permissions, although nobody is ever asked. */
const explained = ['NSCameraUsageDescription', 'NSLocationWhenInUseUsageDescription'];

/** The app's own manifest and those of its libraries, as the build merges them. */
function findPermissions(manifest) {
  const packages = Object.keys(JSON.parse(read('package.json')).dependencies).map((name) =>
    path.join(root, 'node_modules', name),
  );
  const files = [...packages, ...ownModules].map((each) =>
    path.join(each, 'android/src/main/AndroidManifest.xml'),
  );
  const manifests = [manifest, ...files.filter(existsSync).map((file) => readFileSync(file, 'utf8'))];
  const tags = manifests.flatMap((text) => text.match(/<uses-permission\s[^>]*>/g) ?? []);
  const nameOf = (tag) => tag.match(/android:name="(?:android\.permission\.)?([\w.]+)"/)?.[1];
  const removed = tags.filter((tag) => tag.includes('"remove"')).map(nameOf);
  return [...new Set(tags.map(nameOf))].filter((name) => !removed.includes(name));
}

function findFaults() {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  const unknown = findPermissions(manifest).filter((name) => !knownPermissions.includes(name));
  const opensLinks = manifest.includes(`android:host="${host}"`);
  const nameless = ownModules.filter(
    (folder) => !readFileSync(path.join(folder, 'android/build.gradle'), 'utf8').includes('versionName'),
  );
  const appDelegate = read('ios/mobile/AppDelegate.swift');
  const infoPlist = read('ios/mobile/Info.plist');
  const [, modes = ''] = infoPlist.match(/UIBackgroundModes<\/key>(.*?)<\/array>/s) ?? [];
  const isKnownToLinks = read('ios/mobile/mobile.entitlements').includes(`applinks:${host}<`);
  return [
    ...unknown.map((name) => `Android: nobody has decided that the app needs the permission ${name}.`),
    !manifest.includes('android:allowBackup="false"') && 'Android: a backup would take sign-ins along.',
    !opensLinks && 'Android: links would not open the app.',
    ...nameless.map(
      (folder) => `Android: Gradle would stop at ${path.basename(folder)} without a versionName.`,
    ),
    !infoPlist.includes('UIApplicationSceneManifest') && 'iOS: version 27 would end the app at its start.',
    // Their plugins look for a line of Expo's template, and say nothing when it has changed.
    !appDelegate.includes('FirebaseApp.configure()') &&
      'iOS: without its settings, Firebase would end the app.',
    !appDelegate.includes('GCKCastContext.setSharedInstance') &&
      'iOS: without its settings, the cast library would end the app.',
    !infoPlist.includes('NSPhotoLibraryAddUsageDescription') &&
      'iOS: a web page that saves a picture would end the app.',
    !isKnownToLinks && 'iOS: links would not open the app.',
    !modes.includes('<string>audio</string>') && 'iOS: sound would stop in the background.',
    ...explained
      .filter((name) => !infoPlist.includes(name))
      .map((name) => `iOS: the store would refuse the app without ${name}.`),
  ].filter(Boolean);
}

rmSync(folder, { recursive: true, force: true });
const copied = [
  'package.json',
  'app.config.ts',
  'scripts/finishPhoneProjects.ts',
  'src/platform/buildSettings/types.ts',
  'assets',
  'modules',
  'src/webkit/package.json',
];
for (const file of copied) {
  cpSync(path.join(root, file), path.join(folder, file), { recursive: true });
}
if (!run('npx', ['expo', 'prebuild', '--no-install', folder], settings)) process.exit(1);
const faults = findFaults();
for (const fault of faults) console.error(fault);
process.exitCode = faults.length && 1;
