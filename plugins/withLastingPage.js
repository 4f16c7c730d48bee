const { AndroidConfig, withAndroidManifest, withMainActivity, withPlugins } = require('expo/config-plugins');

/**
 * Android recreates the activity when one of these changes, which would end a running studio. Connecting a
 * page-turning pedal changes "navigation".
 */
const CHANGES = ['density', 'fontScale', 'fontWeightAdjustment', 'layoutDirection', 'locale', 'navigation'];

const withChanges = (config) =>
  withAndroidManifest(config, (mod) => {
    const { $: page } = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    const known = page['android:configChanges']?.split('|') ?? [];
    page['android:configChanges'] = [...new Set([...known, ...CHANGES])].join('|');
    return mod;
  });

const START = 'class MainActivity : ReactActivity() {';
const CREATE = 'super.onCreate(null)';
const BACK = 'override fun invokeDefaultOnBackPressed() {';

const CODE = {
  [START]: `${START}
  /** A new link reaches a restored activity before the app's code, which asks for it later. */
  override fun onNewIntent(intent: android.content.Intent) {
    if (this.intent.action == null) setIntent(intent)
    super.onNewIntent(intent)
  }
`,
  [CREATE]: `// a restored activity has already followed its link
    if (savedInstanceState != null) intent = android.content.Intent(this, javaClass)
    ${CREATE}`,
  [BACK]: `${BACK}
      // an activity opened by a link or a push would finish, and end the studio that the user listens to
      if (moveTaskToBack(false)) return`,
};

const withActivity = (config) =>
  withMainActivity(config, (mod) => {
    for (const [line, code] of Object.entries(CODE)) {
      if (!mod.modResults.contents.includes(line)) throw new Error(`MainActivity has no ${line}`);
      mod.modResults.contents = mod.modResults.contents.replace(line, code);
    }
    return mod;
  });

/** Keeps the activity through changes of settings and Back. A restored one doesn't follow its link again. */
module.exports = (config) => withPlugins(config, [withChanges, withActivity]);
