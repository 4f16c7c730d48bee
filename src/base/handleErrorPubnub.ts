/*
 * Reports a failed messaging status as one line of text, such as "Pubnub: 403 publish"; missing
 * parts stay blank.
 */
import { services } from './services';

export interface MessagingStatus {
  error?: boolean;
  statusCode?: number | string;
  operation?: string;
}

export function handleErrorPubnub(status: MessagingStatus): void {
  if (status.error) {
    services().errors.captureMessage(`Pubnub: ${status.statusCode ?? ''} ${status.operation ?? ''}`);
  }
}
