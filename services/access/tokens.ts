import { MINUTE } from '@/format/durations';
import type { Services } from '../Services';

const TOKEN_PERIOD = 30 * MINUTE;
const PREVIEW_MS = MINUTE / 2;
export const PREVIEWS = 'studio_previews';

interface StoredPreview {
  studioId: string;
  uid: string;
  timeCreated: Date;
}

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

/** Opens a studio's sound to somebody who hasn't joined. So, unlike the other tokens, it can't be guessed. */
export function issuePreviewToken({ clock, store }: Services, studioId: string, uid: string) {
  const preview: StoredPreview = { studioId, uid, timeCreated: clock.date() };
  return {
    agoraToken: store.add(PREVIEWS, { ...preview }),
    agoraTokenExpiryTs: Math.floor((clock.now() + PREVIEW_MS) / 1000),
  };
}

/** Undefined if the token isn't one of this user's previews of the studio. */
export function getPreviewEnd({ store }: Services, token: string, studioId: string, uid: string) {
  const preview = store.get<StoredPreview>(`${PREVIEWS}/${token}`);
  if (preview?.studioId !== studioId || preview.uid !== uid) return undefined;
  return preview.timeCreated.getTime() + PREVIEW_MS;
}
