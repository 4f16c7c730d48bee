import { getErrorString } from './getErrorString';
import { services } from './services';

/** Reports a caught failure; one without any text is not worth a report. */
export function handleError(value: unknown): void {
  const text = getErrorString(value);
  if (text) services().errors.captureMessage(text);
}
