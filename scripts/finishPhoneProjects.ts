import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  type Mod,
  withAndroidManifest,
  withDangerousMod,
  withProjectBuildGradle,
} from 'expo/config-plugins';

/** With the file of another app Gradle stops far from the cause, and on an iPhone nobody can sign in. */
const checkFirebaseFile: Mod = (project) => {
  const [id, file = '', setting] =
    project.modRequest.platform === 'android'
      ? [project.android?.package, project.android?.googleServicesFile, 'GOOGLE_SERVICES_JSON']
      : [project.ios?.bundleIdentifier, project.ios?.googleServicesFile, 'GOOGLE_SERVICES_PLIST'];
  const text = readFileSync(path.resolve(project.modRequest.projectRoot, file), 'utf8');
  if (!text.includes(`"${id}"`) && !text.includes(`>${id}<`)) {
    throw new Error(
      `${file} isn't for ${id}. Name the file that your Firebase project has for it: ${setting}.`,
    );
  }
  // Without it an iPhone's app ends when somebody signs in with Google.
  const knowsGoogle = project.modRequest.platform === 'android' || text.includes('>CLIENT_ID<');
  if (process.env.GOOGLE_AUTH_WEB_CLIENT_ID && !knowsGoogle) {
    throw new Error(`${file} is from before Google's sign-in was switched on: download it again.`);
  }
  return project;
};

const changeManifest: Mod<AndroidConfig.Manifest.AndroidManifest> = (project) => {
  const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
  // Of expo-media-control: a headset's key would bring back its notification after the app was closed.
  const mediaButtons = 'androidx.media.session.MediaButtonReceiver';
  const others = application.receiver?.filter(({ $ }) => $['android:name'] !== mediaButtons) ?? [];
  application.receiver = [...others, { $: { 'android:name': mediaButtons, 'tools:node': 'remove' } }];
  // Else Android 16 doesn't let films turn the screen of a tablet.
  const mayTurn = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
  // Google's and Facebook's libraries each name a file of their own for it, and Gradle would stop there.
  const advertising = 'android.adservices.AD_SERVICES_CONFIG';
  const property = [
    { $: { 'android:name': mayTurn, 'android:value': 'true' } },
    { $: { 'android:name': advertising, 'tools:node': 'remove' } },
  ];
  Object.assign(application, { property });
  return project;
};

/** Its React Native package takes whatever is newest. */
const setFacebookVersion: Mod<AndroidConfig.Paths.GradleProjectFile> = (project) => {
  const file = project.modResults;
  const version = "ext.facebookSdkVersion = '18.1.3'";
  // At the top, because the plugins below evaluate other projects.
  if (!file.contents.includes(version)) {
    file.contents = file.contents.replace('buildscript {', `$&\n  ${version}`);
  }
  return project;
};

const withGradleMemory = AndroidConfig.BuildProperties.createBuildGradlePropsConfigPlugin([
  {
    propName: 'org.gradle.jvmargs',
    // Checking some thirty libraries for a release takes more classes than the template's half a gigabyte holds.
    propValueGetter: () => '-Xmx4096m -XX:MaxMetaspaceSize=1536m',
  },
]);

/** Gives the Android and iOS projects what no library's plugin does. */
export function finishPhoneProjects(given: ExpoConfig): ExpoConfig {
  let config = withDangerousMod(given, ['android', checkFirebaseFile]);
  config = withDangerousMod(config, ['ios', checkFirebaseFile]);
  config = withAndroidManifest(config, changeManifest);
  config = withProjectBuildGradle(config, setFacebookVersion);
  return withGradleMemory(config);
}
