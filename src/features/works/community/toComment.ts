import type { LoungeMessageType } from '@/data/contract/HighlightRecord';

/** Splits a message from the chat's composer into text and pictures. */
export function toComment(
  body: string,
  messageType: LoungeMessageType,
): { body: string; mediaUrls: string[] } {
  if (messageType === 'IMAGE') return { body: '', mediaUrls: [body] };
  if (messageType !== 'IMAGETEXT') return { body, mediaUrls: [] };
  const end = body.indexOf(' ');
  return { body: body.slice(end + 1), mediaUrls: [body.slice(0, end)] };
}
