import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  CodeGenerator,
  type Mod,
  withAndroidManifest,
  withDangerousMod,
  withMainActivity,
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

const castOptions = `package casting;

import android.content.Context;
import com.google.android.gms.cast.framework.CastOptions;
import com.google.android.gms.cast.framework.media.CastMediaOptions;
import com.reactnative.googlecast.GoogleCastOptionsProvider;

public class OptionsProvider extends GoogleCastOptionsProvider {
  @Override
  public CastOptions getCastOptions(Context context) {
    return new CastOptions.Builder()
      .setReceiverApplicationId(getReceiverApplicationId(context))
      .setCastMediaOptions(new CastMediaOptions.Builder().setNotificationOptions(null).build())
      .build();
  }
}
`;

/** The app shows what a television plays in a notification of its own; the cast library would add another. */
const writeCastOptions: Mod = (project) => {
  const folder = path.join(project.modRequest.platformProjectRoot, 'app/src/main/java/casting');
  mkdirSync(folder, { recursive: true });
  writeFileSync(path.join(folder, 'OptionsProvider.java'), castOptions);
  return project;
};

const changeManifest: Mod<AndroidConfig.Manifest.AndroidManifest> = (project) => {
  const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
  // A library that allows backups would stop the build.
  Object.assign(application.$, { 'tools:replace': 'android:allowBackup' });
  const castOptionsName = 'com.google.android.gms.cast.framework.OPTIONS_PROVIDER_CLASS_NAME';
  AndroidConfig.Manifest.addMetaDataItemToMainApplication(
    application,
    castOptionsName,
    'casting.OptionsProvider',
  );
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

const onNewIntent = `  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }`;

const onCreate = `    val isRepeated = savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (isRepeated) intent = Intent()`;

/**
 * Links and messages come as intents. One that reopens an app which the system has ended arrives before React Native
 * runs, and later the activity's first is read instead. Android gives that one again whenever it restores the activity.
 */
const readNewestIntent: Mod<AndroidConfig.Paths.ApplicationProjectFile> = (project) => {
  const file = project.modResults;
  const insert = (tag: string, newSrc: string, offset: number) => {
    const anchor = /override fun onCreate\(/;
    const place = { src: file.contents, tag, newSrc, anchor, offset, comment: '//' };
    file.contents = CodeGenerator.mergeContents(place).contents;
  };
  file.contents = AndroidConfig.CodeMod.addImports(file.contents, ['android.content.Intent'], false);
  insert('new-intent', onNewIntent, 0);
  insert('repeated-intent', onCreate, 1);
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
  config = withDangerousMod(config, ['android', writeCastOptions]);
  config = withAndroidManifest(config, changeManifest);
  config = withMainActivity(config, readNewestIntent);
  config = withProjectBuildGradle(config, setFacebookVersion);
  return withGradleMemory(config);
}
