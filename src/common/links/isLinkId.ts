/** Links come from outside: nothing else may become part of a database path. */
export const isLinkId = (text: string | null | undefined): text is string =>
  /^[\w-]{1,128}$/.test(text ?? '');
