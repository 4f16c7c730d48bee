const { withAppBuildGradle } = require('expo/config-plugins');

const EXCLUSION =
  "configurations.configureEach { exclude group: 'io.agora.rtc', module: 'full-screen-sharing' }";

/** The voice kit brings a service that records the screen, which a store takes an app only with good reason for. */
module.exports = (config) =>
  withAppBuildGradle(config, (mod) => {
    if (!mod.modResults.contents.includes(EXCLUSION)) mod.modResults.contents += `\n${EXCLUSION}\n`;
    return mod;
  });
