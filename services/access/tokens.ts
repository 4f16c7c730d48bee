import { MINUTE } from '@/format/durations';
import type { Services } from '../Services';

const TOKEN_PERIOD = 30 * MINUTE;

/** The session already identifies the user, so a token only needs an expiry. It stays the same for half an hour. */
export function issueToken({ clock }: Pick<Services, 'clock'>, purpose: string) {
  const tokenExpiry = new Date((Math.floor(clock.now() / TOKEN_PERIOD) + 2) * TOKEN_PERIOD);
  return { token: `${purpose}.${tokenExpiry.getTime()}`, tokenExpiry };
}

export const isTokenValid = ({ clock }: Pick<Services, 'clock'>, token: string, purpose: string): boolean =>
  token.startsWith(`${purpose}.`) && Number(token.slice(purpose.length + 1)) > clock.now();

/** A device holds one token for all of its user's channels. */
export const issueMessagingToken = (services: Pick<Services, 'clock'>, uid: string) =>
  issueToken(services, `messaging.${uid}`);
