// Makes the Android and iOS projects, away from those that a developer may have, and reads what they ask of a phone.
import { cpSync, readFileSync, rmSync } from 'node:fs';
import path from 'node:path';
import { quietExpo, root, run } from './setUp.mjs';

const folder = path.join(root, '.cache/phones');
const read = (file) => readFileSync(path.join(folder, file), 'utf8');

const host = 'watch.example.com';
const settings = { ...quietExpo, APP_NAME: 'mobile', WEB_CLIENT_URL: `https://${host}` };

/** A plugin can bring others unasked, and then every viewer is asked for them. */
const knownPermissions = [
  'ACCESS_NETWORK_STATE',
  'FOREGROUND_SERVICE',
  'FOREGROUND_SERVICE_MEDIA_PLAYBACK',
  'INTERNET',
  'READ_EXTERNAL_STORAGE',
  'SYSTEM_ALERT_WINDOW',
  'VIBRATE',
  'WAKE_LOCK',
  'WRITE_EXTERNAL_STORAGE',
];

function findFaults() {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  const asked = [...manifest.matchAll(/<uses-permission [^>]*>/g)].filter(
    ([tag]) => !tag.includes('"remove"'),
  );
  const unknown = asked
    .map(([tag]) => tag.match(/android\.permission\.(\w+)/)?.[1])
    .filter((name) => name && !knownPermissions.includes(name));
  const opensLinks = manifest.includes(`android:host="${host}"`);
  const [, modes = ''] = read('ios/mobile/Info.plist').match(/UIBackgroundModes<\/key>(.*?)<\/array>/s) ?? [];
  const isKnownToLinks = read('ios/mobile/mobile.entitlements').includes(`applinks:${host}<`);
  return [
    ...unknown.map((name) => `Android: nobody has decided that the app needs the permission ${name}.`),
    !opensLinks && 'Android: links would not open the app.',
    !isKnownToLinks && 'iOS: links would not open the app.',
    !modes.includes('<string>audio</string>') && 'iOS: sound would stop in the background.',
  ].filter(Boolean);
}

rmSync(folder, { recursive: true, force: true });
for (const file of ['package.json', 'app.config.ts', 'assets', 'modules', 'src/webkit/package.json']) {
  cpSync(path.join(root, file), path.join(folder, file), { recursive: true });
}
if (!run('npx', ['expo', 'prebuild', '--no-install', folder], settings)) process.exit(1);
const faults = findFaults();
for (const fault of faults) console.error(fault);
process.exitCode = faults.length && 1;
