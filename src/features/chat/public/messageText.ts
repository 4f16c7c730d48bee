import type { LoungeMessageRecord, LoungeMessageType } from '@/data/contract/HighlightRecord';
import { getUnixFromPubnub } from '@/format/dates';
import { REGEX_URL } from '@/ui/fields/patterns';
import { getSpokenName } from '@/ui/people/UserName';

const WEB_ADDRESS =
  /(?:^|\s)https?:\/\/(?:www\.)?[\w#%+.:=@~-]{1,256}\.[\da-z()]{2,4}(?:\/[\w#%&()+./:=?@~-]*)?(?=\s|$)/i;

/** Whether a text contains a web address with its scheme and white space around it. */
export const validURL = (text: string): boolean => WEB_ADDRESS.test(text);

/** Undefined while the message is being sent. */
export function messageTime({
  timeToken,
  timeCreated,
}: Pick<LoungeMessageRecord, 'timeToken' | 'timeCreated'>): Date | undefined {
  const time = timeToken || timeCreated;
  return time ? getUnixFromPubnub(time) : undefined;
}

/** Undefined if there is neither a text nor a picture. */
export function composeMessage(
  text: string,
  picture: string,
): { body: string; messageType: LoungeMessageType } | undefined {
  if (text && picture) return { body: `${picture} ${text}`, messageType: 'IMAGETEXT' };
  if (picture) return { body: picture, messageType: 'IMAGE' };
  return text ? { body: text, messageType: validURL(text) ? 'LINK' : 'TEXT' } : undefined;
}

/** A message's picture and text, of which it may have only one. */
export function splitMessage({ messageType, body }: Pick<LoungeMessageRecord, 'messageType' | 'body'>) {
  if (messageType === 'IMAGE') return { picture: body, text: '' };
  if (messageType !== 'IMAGETEXT') return { picture: '', text: body };
  const [picture = '', ...words] = body.split(' ');
  return { picture, text: words.join(' ') };
}

/** A message as a screen reader says it. */
export function getSpokenMessage(
  sender: Parameters<typeof getSpokenName>[0],
  message: Parameters<typeof splitMessage>[0],
): string {
  const { picture, text } = splitMessage(message);
  const content = !picture ? text : text ? `${text}, with a picture` : 'Picture';
  return [getSpokenName(sender), content].filter(Boolean).join(': ');
}

const FIRST_WORDS = 6;

/** The start of a message, for the spoken names of its controls. */
export function getFirstWords(text: string): string {
  const words = text.trim().split(/\s+/);
  return words.length > FIRST_WORDS ? `${words.slice(0, FIRST_WORDS).join(' ')}…` : words.join(' ');
}

export const getReplyCount = ({
  replyCount,
  reactions,
}: Pick<LoungeMessageRecord, 'replyCount'> & Partial<Pick<LoungeMessageRecord, 'reactions'>>): number =>
  replyCount || (reactions?.reply.length ?? 0);

export const formatReplyCount = (count: number): string => `${count} ${count === 1 ? 'reply' : 'replies'}`;

export interface Piece {
  text: string;
  isLink: boolean;
}

/** Splits a text into its web addresses and the text between them. */
export function splitLinks(body: string): Piece[] {
  // `split` also returns the pattern's two groups: the pieces repeat as text, address, scheme.
  const pieces = body.split(REGEX_URL);
  return pieces.flatMap((text = '', index) => {
    if (text === '' || index % 3 === 2) return [];
    const isWhole = !/^\w/.test(pieces[index + 2] ?? '');
    return { text, isLink: index % 3 === 1 && isWhole && validURL(text) };
  });
}
