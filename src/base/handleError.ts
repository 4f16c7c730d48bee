import { getErrorString } from './getErrorString';
import { services } from './services';

/** Reports a caught error, unless it has no text. */
export function handleError(value: unknown): void {
  const text = getErrorString(value);
  if (text) services().errors.captureMessage(text);
}
