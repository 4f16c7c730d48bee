/**
 * Whether a key press belongs to a Japanese, Chinese or Korean word that is being composed. In Safari, the press that
 * confirms or discards the word comes after the composition's end, and only its code tells.
 */
export const isComposing = (event: KeyboardEvent): boolean => event.isComposing || event.keyCode === 229;
