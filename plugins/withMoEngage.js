const { withMainApplication } = require('expo/config-plugins');
const { mergeContents } = require('@expo/config-plugins/build/utils/generateCode');

/** The engagement service's kit must be started before any activity, or it misses pushes. */
module.exports = (config, { appId, dataCenter }) =>
  withMainApplication(config, (mod) => {
    mod.modResults.contents = mergeContents({
      tag: 'moengage',
      src: mod.modResults.contents,
      anchor: /super\.onCreate\(\)/,
      offset: 1,
      comment: '//',
      newSrc: `    com.moengage.react.MoEInitializer.initializeDefaultInstance(
      applicationContext,
      com.moengage.core.MoEngage.Builder(this, "${appId}", com.moengage.core.DataCenter.DATA_CENTER_${dataCenter})
    )`,
    }).contents;
    return mod;
  });
