import { formatPluralString } from '@/format/numbers';
import { MaximumBreakDuration } from './studioLimits';

export type StudioEndReason =
  | 'user-ended'
  | 'break-too-long'
  | 'studio-too-long'
  | 'client-connection-issue'
  | 'backend-connection-issue'
  | 'unknown';

/** Shown to players whose studio was ended by somebody or something else. */
export const StudioEndReasonMessage: Readonly<Record<StudioEndReason, string>> = {
  'backend-connection-issue':
    'Your studio was ended because of a server connection issue. Please open a new one. ',
  'break-too-long': `Your studio was automatically closed after ${formatPluralString(MaximumBreakDuration, 'minute')} of break. `,
  'studio-too-long': 'Studio automatically closes after 3 hours. You deserve a break!',
  unknown: 'Your studio was ended because of an unknown error. Please open a new one. ',
  'client-connection-issue': "You ended your studio due to a connection issue. We'll file a report!",
  'user-ended': '',
};
