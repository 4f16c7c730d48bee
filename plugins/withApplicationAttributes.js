const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** SDKs bring attributes of their own, and two different values would end the build unless one replaces the other. */
module.exports = (config, attributes) =>
  withAndroidManifest(config, (mod) => {
    const { $: application } = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    const replaced = application['tools:replace']?.split(',') ?? [];
    Object.assign(application, attributes, {
      'tools:replace': [...new Set([...replaced, ...Object.keys(attributes)])].join(','),
    });
    return mod;
  });
