/** Text fields show focus with their own frame, so the browser's outline is removed. */
export const noOutline = { outlineStyle: 'solid', outlineWidth: 0 } as const;
