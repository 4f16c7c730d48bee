const { withAppBuildGradle } = require('expo/config-plugins');

const EXCLUSION =
  "configurations.configureEach { exclude group: 'io.agora.rtc', module: 'full-screen-sharing' }";

/** Removes the voice SDK's service that records the screen: stores accept that only with a justification. */
module.exports = (config) =>
  withAppBuildGradle(config, (mod) => {
    if (!mod.modResults.contents.includes(EXCLUSION)) mod.modResults.contents += `\n${EXCLUSION}\n`;
    return mod;
  });
