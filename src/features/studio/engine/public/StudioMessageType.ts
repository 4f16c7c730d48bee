export const StudioMessageType = {
  Message: 'MESSAGE_STUDIO',
  FocusChanged: 'STUDIO_FOCUS_CHANGED',
  BreakChanged: 'STUDIO_BREAK_CHANGED',
  Focus: 'FOCUS_STUDIO',
  Unfocus: 'UNFOCUS_STUDIO',
  Break: 'BREAK_STUDIO',
  Join: 'JOIN_CHANNEL',
  Leave: 'LEAVE_CHANNEL',
  BoostUsed: 'STUDIO_XP_BOOST_USED',
  End: 'END_STUDIO',
  Teleport: 'TELEPORT_STUDIO',
  SongChanged: 'STUDIO_SONG_CHANGED',
  /** Made on the device, never sent. */
  EventLog: 'STUDIO_EVENT_LOG',
} as const;
export type StudioMessageType = (typeof StudioMessageType)[keyof typeof StudioMessageType];

/** Signals about a single listener, who is also their publisher. */
export const StudioPubnubSignalType = {
  Dock: 'DOCK_STUDIO',
  Undock: 'UNDOCK_STUDIO',
  Background: 'BACKGROUND_APP',
  Foreground: 'FOREGROUND_APP',
} as const;
export type StudioPubnubSignalType = (typeof StudioPubnubSignalType)[keyof typeof StudioPubnubSignalType];
