import { execFileSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { AppVersionString } from '@/base/AppVersion';
import { expo } from '../../app.json';

const FILES = ['app.json', 'app.config.js', 'package.json', 'assets', 'plugins', 'modules', 'index.ts'];

let project: string;
afterEach(() => rmSync(project, { recursive: true, force: true }));

/** Generates the Android project from a copy, as `npm run android` does from the real one. */
function make(settings: Record<string, string> = {}) {
  project = mkdtempSync(join(tmpdir(), 'phone-'));
  for (const file of FILES) cpSync(file, join(project, file), { recursive: true });
  symlinkSync(resolve('node_modules'), join(project, 'node_modules'));
  const call = `import('./tools/lib/makeAndroidProject.mjs').then((tool) => tool.makeAndroidProject('${project}'))`;
  execFileSync(process.execPath, ['-e', call], { env: { ...process.env, ...settings } });
  return (file: string) => readFileSync(join(project, 'android', file), 'utf8');
}

const MANIFEST = 'app/src/main/AndroidManifest.xml';
const RESOURCES = 'app/src/main/res';
const PACKAGE = expo.android.package;
const CODE = `app/src/main/java/${PACKAGE.replaceAll('.', '/')}`;
const PUSHES = `${CODE}/PushService.kt`;
const ACTIVITY = `${CODE}/MainActivity.kt`;
const APPLICATION = `${CODE}/MainApplication.kt`;

test('the Android project allows recording, notifications, links, and sound in the background', () => {
  const read = make();
  const manifest = read(MANIFEST);
  const asked = [...manifest.matchAll(/<uses-permission android:name="android\.permission\.(\w+)"([^>]*)/g)];
  const granted = asked.filter(([, , rest]) => !rest?.includes('remove'));
  expect(granted.map(([, name]) => name)).toEqual([
    'FOREGROUND_SERVICE',
    'FOREGROUND_SERVICE_MEDIA_PLAYBACK',
    'FOREGROUND_SERVICE_MICROPHONE',
    'INTERNET',
    'MODIFY_AUDIO_SETTINGS',
    'POST_NOTIFICATIONS',
    'READ_CONTACTS',
    'READ_EXTERNAL_STORAGE',
    'RECORD_AUDIO',
    'WAKE_LOCK',
    'WRITE_EXTERNAL_STORAGE',
  ]);
  expect(manifest).toContain('android:foregroundServiceType="microphone|mediaPlayback"');
  // So that a reminder for tomorrow survives a restart of the phone.
  expect(manifest).not.toContain('RECEIVE_BOOT_COMPLETED');
  expect(manifest).toContain('<data android:scheme="virel"/>');
  expect(manifest).toContain(`<data android:scheme="${PACKAGE}"/>`);
  expect(manifest).toContain('<data android:scheme="https" android:host="virel.example"/>');
  expect(manifest).toContain('android:supportsRtl="false"');
  expect(manifest).not.toContain('io.branch');
  // The app, and a studio with it, survives a new text size, a connected pedal and the back button.
  expect(manifest).toMatch(/configChanges="keyboard\|.*\|fontScale\|.*\|navigation"/);
  expect(read(ACTIVITY)).toMatch(/savedInstanceState != null\) intent = [\s\S]+ super\.onCreate\(null\)/);
  expect(read(ACTIVITY)).toMatch(
    /fun invokeDefaultOnBackPressed\(\) \{\n.*\n *if \(moveTaskToBack\(false\)\) return/,
  );
  expect(read(APPLICATION)).not.toContain('moengage');
  const build = read('app/build.gradle');
  expect(build).toContain(`versionName "${AppVersionString.split(' ').at(-1)}"`);
  expect(build).toContain("defaultConfig.versionCode = (System.getenv('VERSION_CODE')");
  expect(build).toContain('buildTypes.release.signingConfig = signingConfigs.release');
  expect(read('settings.gradle')).toContain("exclude = ['@config-plugins/react-native-branch']");
  expect(read('gradle.properties')).toMatch(/^org\.gradle\.jvmargs=.*MaxMetaspaceSize=1g$/m);
});

test('kits that start with the app get their keys in the native code, and the error reporter gets the source maps', () => {
  const settings = {
    EXPO_PUBLIC_AGORA_APP_ID: 'voice-id',
    EXPO_PUBLIC_APPSFLYER_DEV_KEY: 'attribution-key',
    EXPO_PUBLIC_BRANCH_KEY: 'branch-key',
    EXPO_PUBLIC_MOENGAGE_APP_ID: 'engagement-id',
    EXPO_PUBLIC_PROJECT_ID: 'project-id',
    SENTRY_AUTH_TOKEN: 'upload-token',
    SENTRY_ORG: 'band',
    SENTRY_PROJECT: 'app',
  };
  const read = make(settings);
  const manifest = read(MANIFEST);
  expect(manifest).toContain('android:name="io.branch.sdk.BranchKey" android:value="branch-key"');
  expect(manifest).toContain('android:value="https://u.expo.dev/project-id"');
  expect(manifest).toMatch(/REQUEST_HEADERS_KEY" android:value="[^"]*expo-channel-name[^"]*:[^"]*production/);
  expect(manifest).toMatch(/ExpoFirebaseMessagingService" tools:node="remove"/);
  expect(manifest).toContain('"android.permission.BLUETOOTH_CONNECT"/>');
  expect(manifest).not.toContain('ACCESS_WIFI_STATE');
  // The attribution kit's backup rules would conflict with the app's, which keep sessions and tokens on the phone.
  expect(manifest).toMatch(
    /tools:replace="(?=.*android:allowBackup)(?=.*android:fullBackupContent)(?=.*android:dataExtractionRules)[\w:,]*android:supportsRtl/,
  );
  expect(manifest).toContain('android:allowBackup="false"');
  expect(manifest).toContain('android:fullBackupContent="false"');
  expect(manifest).toContain('android:dataExtractionRules="@xml/data_extraction_rules"');
  const rules = read(`${RESOURCES}/xml/data_extraction_rules.xml`);
  for (const way of ['cloud-backup', 'device-transfer']) {
    expect(rules).toMatch(new RegExp(`<${way}>(\\s*<exclude domain="\\w+" path="."/>){9}\\s*</${way}>`));
  }
  expect(read('app/build.gradle')).toMatch(/implementation 'host.exp.exponent:expo.modules.notifications:\d/);
  expect(read(PUSHES)).toContain('class PushService : ExpoFirebaseMessagingService()');
  expect(read(APPLICATION)).toMatch(/super\.onCreate\(\)\n.*\n.*MoEInitializer[\s\S]*"engagement-id"/);
  expect(read(APPLICATION)).toContain(
    'NotificationConfig(R.drawable.notification_icon, R.drawable.notification_large_icon)',
  );
  expect(read(`${RESOURCES}/drawable-nodpi/notification_large_icon.png`)).toContain('PNG');
  expect(read(`${RESOURCES}/drawable-xxhdpi/notification_icon.png`)).toContain('PNG');
  expect(read('settings.gradle')).not.toContain('exclude');
  expect(read('app/build.gradle')).toContain('"sentry.gradle")');
  expect(read('sentry.properties')).toMatch(/org=band\ndefaults.project=app\n(?!.*upload-token)/);

  mkdirSync(join(project, 'update'));
  for (const file of ['index.hbc', 'index.hbc.map']) writeFileSync(join(project, 'update', file), '{}');
  const command = resolve('node_modules/@sentry/react-native/scripts/expo-upload-sourcemaps.js');
  const env = { ...process.env, ...settings, SENTRY_CLI_EXECUTABLE: 'echo' };
  const sent = execFileSync(process.execPath, [command, 'update'], { cwd: project, env, encoding: 'utf8' });
  expect(sent).toMatch(/sourcemaps upload .*index\.hbc\.map/);
});
