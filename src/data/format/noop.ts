/**
 * Does nothing, for places that need a function to call.
 */
export function noop(): void {}
