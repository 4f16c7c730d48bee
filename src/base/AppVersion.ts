import { expo } from '../../app.json';

const CODE_NAMES: Record<number, string> = {
  4: 'Quartz',
  5: 'Juniper',
  6: 'Obsidian',
  7: 'Saffron',
  8: 'Vesper',
};

const [major = 0, minor = 0, patch = 0] = expo.version.split('.').map(Number);

/** The version that the store shows too. Its major number decides whether the app must be updated. */
export const AppVersion = { major, minor, patch };

export const AppVersionString = `Version: ${CODE_NAMES[major]} ${major}.${minor}.${patch}`;
