const { AndroidConfig, withAndroidManifest, withMainActivity, withPlugins } = require('expo/config-plugins');

/** A phone restarts the page at these, and a running studio with it. A pedal that turns pages changes "navigation". */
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
  /** A new link reaches a restored page before the app's code, which asks for it later. */
  override fun onNewIntent(intent: android.content.Intent) {
    if (this.intent.action == null) setIntent(intent)
    super.onNewIntent(intent)
  }
`,
  [CREATE]: `// a restored page has followed its link already
    if (savedInstanceState != null) intent = android.content.Intent(this, javaClass)
    ${CREATE}`,
  [BACK]: `${BACK}
      // a page that a link or a push has opened would end, and the studio that is listened to with it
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

/** The app's one page outlives a change of the phone's settings and Back; restored, it doesn't follow its link again. */
module.exports = (config) => withPlugins(config, [withChanges, withActivity]);
