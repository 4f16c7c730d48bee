import type { LoungeMessageRecord, LoungeMessageType } from '@/data/contract/HighlightRecord';
import { getUnixFromPubnub } from '@/format/dates';
import { REGEX_URL } from '@/ui/fields/patterns';

const WEB_ADDRESS =
  /(?:^|\s)https?:\/\/(?:www\.)?[\w#%+.:=@~-]{1,256}\.[\da-z()]{2,4}(?:\/[\w#%&()+./:=?@~-]*)?(?=\s|$)/i;

/** Whether a text holds a web address, with its scheme and blanks around it. */
export const validURL = (text: string): boolean => WEB_ADDRESS.test(text);

/** When a message was sent; undefined while it is on its way. */
export function messageTime({
  timeToken,
  timeCreated,
}: Pick<LoungeMessageRecord, 'timeToken' | 'timeCreated'>): Date | undefined {
  const time = timeToken || timeCreated;
  return time ? getUnixFromPubnub(time) : undefined;
}

/** What is sent of a text and the address of a picture; undefined while there is neither. */
export function composeMessage(
  text: string,
  picture: string,
): { body: string; messageType: LoungeMessageType } | undefined {
  if (text && picture) return { body: `${picture} ${text}`, messageType: 'IMAGETEXT' };
  if (picture) return { body: picture, messageType: 'IMAGE' };
  return text ? { body: text, messageType: validURL(text) ? 'LINK' : 'TEXT' } : undefined;
}

interface Piece {
  text: string;
  isLink: boolean;
}

/** A text in its web addresses and what stands between them. */
export function splitLinks(body: string): Piece[] {
  // The pattern's groups come along: each third piece is an address, followed by its scheme.
  const pieces = body.split(REGEX_URL);
  return pieces.flatMap((text = '', index) => {
    if (text === '' || index % 3 === 2) return [];
    const isWhole = !/^\w/.test(pieces[index + 2] ?? '');
    return { text, isLink: index % 3 === 1 && isWhole && validURL(text) };
  });
}
