/** Links come from outside, so nothing else may get into a database path. */
export const isLinkId = (text: string | null | undefined): text is string =>
  /^[\w-]{1,128}$/.test(text ?? '');
