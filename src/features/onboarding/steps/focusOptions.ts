export interface FormOption {
  id: string;
  label: string;
}

/** The ids are stored in user documents, so the two misspelled ones have to stay. */
export const focusOptions: readonly FormOption[] = [
  { id: 'practice-often', label: 'Practice more often' },
  { id: 'peform-with-confidence', label: 'Gain confidence to perform' },
  { id: 'listen-to-others', label: 'Listen to others play' },
  { id: 'feedback', label: 'Get feedback' },
  { id: 'music-friends', label: 'Make music friends' },
  { id: 'tecnique', label: 'Improve technique(s)' },
  { id: 'expand-repertoire', label: 'Expand my repertoire' },
];
