/**
 * Does nothing, for instance as the `catch` of a preload.
 */
export function noop(): void {}
