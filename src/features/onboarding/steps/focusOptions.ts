export interface FormOption {
  id: string;
  label: string;
}

/** What people want from the app. The ids are stored: two of them keep a slip of the pen for good. */
export const focusOptions: readonly FormOption[] = [
  { id: 'practice-often', label: 'Practice more often' },
  { id: 'peform-with-confidence', label: 'Gain confidence to perform' },
  { id: 'listen-to-others', label: 'Listen to others play' },
  { id: 'feedback', label: 'Get feedback' },
  { id: 'music-friends', label: 'Make music friends' },
  { id: 'tecnique', label: 'Improve technique(s)' },
  { id: 'expand-repertoire', label: 'Expand my repertoire' },
];
