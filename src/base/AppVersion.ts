export const AppVersion = { major: 8, minor: 0, patch: 0 } as const;

const CODE_NAMES: Record<number, string> = {
  4: 'Quartz',
  5: 'Juniper',
  6: 'Obsidian',
  7: 'Saffron',
  8: 'Vesper',
};

const { major, minor, patch } = AppVersion;

export const AppVersionString = `Version: ${CODE_NAMES[major]} ${major}.${minor}.${patch}`;
