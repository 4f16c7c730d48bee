export const GROUP_PURPOSE_SET = [
  { label: 'Motivation & inspiration', tag: 'motivation' },
  { label: 'Sharing feedback', tag: 'feedback' },
  { label: 'Tips & Tricks', tag: 'tips' },
  { label: 'Fandom', tag: 'fandom' },
  { label: 'General discussion', tag: 'general' },
] as const;

export const GROUP_LEVELS = ['all levels', 'beginner', 'intermediate', 'advanced', 'expert'] as const;
