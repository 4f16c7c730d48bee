const withApplicationAttributes = require('./withApplicationAttributes');

/** All texts are English, so pages aren't mirrored on phones set to Arabic or Hebrew. */
module.exports = (config) => withApplicationAttributes(config, { 'android:supportsRtl': 'false' });
