import { cpSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { AndroidProject } from '@trapezedev/project/dist/android/project.js';
import { edit } from './edit.ts';
import type { NativeSettings } from './settings.ts';

/** The code scanner runs on nothing older. */
const MIN_SDK = 26;
const NOTIFICATION_COLOUR = '#D3D3D3';
const TOOLS = 'http://schemas.android.com/tools';

const permissions = ['CAMERA', 'ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION', 'POST_NOTIFICATIONS'];
/** The permissions would otherwise hide the application from phones without these. */
const optionalHardware = ['camera', 'camera.autofocus', 'location', 'location.gps'];

export function fitAndroid(settings: NativeSettings, project: AndroidProject, folder: string) {
  const { build, cores, servicos, files, facebook } = settings;
  // As text: the library would need Java to read them.
  edit(join(folder, 'variables.gradle'), [/minSdkVersion = \d+/, `minSdkVersion = ${MIN_SDK}`]);
  edit(
    join(folder, 'app/build.gradle'),
    [/versionCode \d+/, `versionCode ${build}`],
    [/versionName ".*"/, `versionName "${servicos.VERSAO}"`],
  );
  cpSync(files.push, join(folder, 'app/google-services.json'));

  const res = join(folder, 'app/src/main/res');
  cpSync(files.notification, join(res, 'drawable-xxxhdpi/notification.png'));
  // As strings: in the manifest itself, an id of digits would be read as a number.
  const facebookKeys = `
    <string name="facebook_app_id">${servicos.FACEBOOK_APP_ID}</string>
    <string name="facebook_client_token">${servicos.FACEBOOK_CLIENT_TOKEN}</string>`;
  writeFileSync(
    join(res, 'values/institution.xml'),
    `<?xml version="1.0" encoding="utf-8"?>
<resources>
    <color name="notification">${NOTIFICATION_COLOUR}</color>
    <color name="splash_background">${cores.fundo}</color>${facebook.android ? facebookKeys : ''}
</resources>
`,
  );
  // Since Android 12 the system draws the splash screen itself: the icon on this colour.
  edit(join(res, 'values/styles.xml'), [
    'parent="Theme.SplashScreen">',
    '$&\n        <item name="windowSplashScreenBackground">@color/splash_background</item>',
  ]);

  const manifest = project.getAndroidManifest();
  const add = (parent: string, tag: string, name: string, rest = '') =>
    manifest.injectFragment(
      parent,
      `<${tag} xmlns:android="http://schemas.android.com/apk/res/android" android:name="${name}" ${rest} />`,
    );
  const meta = (name: string, rest: string) => add('manifest/application', 'meta-data', name, rest);

  manifest.setAttrs('manifest', { 'xmlns:tools': TOOLS });
  // A backup would hold the session's token. Ours holds over what a library's manifest says.
  manifest.setAttrs('manifest/application', { 'android:allowBackup': 'false', 'tools:replace': 'android:allowBackup' });
  // Libraries ask for the advertising id, and the store refuses an application that doesn't declare a use for it.
  add(
    'manifest',
    'uses-permission',
    'com.google.android.gms.permission.AD_ID',
    `xmlns:tools="${TOOLS}" tools:node="remove"`,
  );
  for (const name of permissions) add('manifest', 'uses-permission', `android.permission.${name}`);
  for (const name of optionalHardware) {
    add('manifest', 'uses-feature', `android.hardware.${name}`, 'android:required="false"');
  }
  meta('com.google.firebase.messaging.default_notification_icon', 'android:resource="@drawable/notification"');
  meta('com.google.firebase.messaging.default_notification_color', 'android:resource="@color/notification"');

  if (!facebook.android) return;
  meta('com.facebook.sdk.ApplicationId', 'android:value="@string/facebook_app_id"');
  meta('com.facebook.sdk.ClientToken', 'android:value="@string/facebook_client_token"');
  // The social network is there to sign in with, not to learn who opens the application.
  meta('com.facebook.sdk.AutoLogAppEventsEnabled', 'android:value="false"');
  meta('com.facebook.sdk.AdvertiserIDCollectionEnabled', 'android:value="false"');
}
