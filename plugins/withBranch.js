const { withPlugins, withSettingsGradle } = require('expo/config-plugins');

const KIT = '@config-plugins/react-native-branch';
const ANCHOR = 'expoAutolinking.useExpoModules()';

/** The SDK for deep links runs as soon as the activity starts: without a key, it is left out of the build. */
module.exports = (config, { apiKey }) =>
  apiKey
    ? withPlugins(config, [[KIT, { apiKey }]])
    : withSettingsGradle(config, (mod) => {
        const { contents } = mod.modResults;
        if (!contents.includes(ANCHOR)) throw new Error(`settings.gradle has no ${ANCHOR}`);
        if (!contents.includes(KIT)) {
          mod.modResults.contents = contents.replace(
            ANCHOR,
            `expoAutolinking.exclude = ['${KIT}']\n${ANCHOR}`,
          );
        }
        return mod;
      });
