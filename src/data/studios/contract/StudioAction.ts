export const StudioAction = {
  Create: 'create',
  Break: 'break',
  Resume: 'resume',
  End: 'end',
  Ping: 'ping',
  Foreground: 'foreground',
  Background: 'background',
  Join: 'join',
  Preview: 'preview',
  Leave: 'leave',
  Dock: 'dock',
  Undock: 'undock',
  AddActivityReaction: 'add-activity-reaction',
  Teleport: 'teleport',
} as const;
export type StudioAction = (typeof StudioAction)[keyof typeof StudioAction];
