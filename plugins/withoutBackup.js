const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod, withPlugins } = require('expo/config-plugins');
const withApplicationAttributes = require('./withApplicationAttributes');

const FOLDERS = ['root', 'file', 'database', 'sharedpref', 'external'];
const PROTECTED = ['device_root', 'device_file', 'device_database', 'device_sharedpref'];

const exclusions = [...FOLDERS, ...PROTECTED]
  .map((domain) => `    <exclude domain="${domain}" path="."/>\n`)
  .join('');

const RULES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>
${exclusions}  </cloud-backup>
  <device-transfer>
${exclusions}  </device-transfer>
</data-extraction-rules>
`;

const withRules = (config) =>
  withDangerousMod(config, [
    'android',
    (mod) => {
      const folder = join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, 'data_extraction_rules.xml'), RULES);
      return mod;
    },
  ]);

const withAttributes = (config) =>
  withApplicationAttributes(config, {
    'android:allowBackup': 'false',
    'android:fullBackupContent': 'false', // up to Android 11
    'android:dataExtractionRules': '@xml/data_extraction_rules',
  });

/**
 * Keeps the app's files out of backups and moves to a new phone: they are sessions, tokens, the SDKs' ids of this
 * installation, and copies of what the account holds.
 */
module.exports = (config) => withPlugins(config, [withRules, withAttributes]);
