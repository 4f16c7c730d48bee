/** A text field shows its focus by its frame; browsers would draw a second one. */
export const noOutline = { outlineStyle: 'solid', outlineWidth: 0 } as const;
