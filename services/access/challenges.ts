import { getChallengeMember } from '../challenges/challengeRecords';
import type { Write } from '../database/Write';
import { changesOwnLike, isOwnReply } from './groupMessages';

const isOrganiser = ({ store, ids: [challengeId = ''], uid }: Write) =>
  getChallengeMember(store, challengeId, uid)?.isAdmin === true;

/** Organisers write, edit and remove highlights in their own name. Everybody can like them. */
export function mayWriteHighlight(write: Write): boolean {
  const { uid, before, after, changed } = write;
  if (!after) return false;
  if (!before) {
    return isOrganiser(write) && after.authorId === uid && after.isRemoved === false && changesOwnLike(write);
  }
  if (changed.every((field) => field === 'reactions')) return changesOwnLike(write);
  return isOrganiser(write) && changed.every((field) => ['body', 'isRemoved'].includes(field));
}

/** Everybody can reply to an existing highlight. Only the author and organisers remove a reply. */
export function mayWriteHighlightReply(write: Write): boolean {
  const { store, uid, ids, before, after, changed } = write;
  if (!after) return false;
  if (!before) {
    const highlight = store.get(`challenges/${ids[0]}/challenge_highlights/${ids[1]}`);
    return highlight?.isRemoved === false && isOwnReply(write) && !after.isAdmin;
  }
  return (
    changed.every((field) => field === 'isRemoved') &&
    (changed.length === 0 || after.isRemoved === true) &&
    (before.authorId === uid || isOrganiser(write))
  );
}

/** Members choose the leaderboard on which they count. */
export const mayChangeChallengeTag = ({ uid, ids, before, after }: Write): boolean =>
  ids[1] === uid && before !== undefined && after !== undefined;
