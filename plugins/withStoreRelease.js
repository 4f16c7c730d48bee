const { withAppBuildGradle } = require('expo/config-plugins');

const CODE = `
android {
    defaultConfig.versionCode = (System.getenv('VERSION_CODE') ?: '1').toInteger()
    if (System.getenv('SIGNING_KEY_FILE')) {
        signingConfigs {
            release {
                storeFile file(System.getenv('SIGNING_KEY_FILE'))
                storePassword System.getenv('SIGNING_KEY_PASSWORD')
                keyAlias System.getenv('SIGNING_KEY_ALIAS')
                keyPassword System.getenv('SIGNING_KEY_PASSWORD')
            }
        }
        buildTypes.release.signingConfig = signingConfigs.release
    }
}
`;

/**
 * Gives a release its own key and version code. Gradle reads them from the environment: no password is written
 * to a file, and updates over the air still reach builds with another version code.
 */
module.exports = (config) =>
  withAppBuildGradle(config, (mod) => {
    mod.modResults.contents += CODE;
    return mod;
  });
