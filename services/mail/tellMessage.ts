import { getFirstName } from '@/format/names';

const PICTURE = /^(https?:\/\/|\/)\S+\.(jpe?g|png|svg|webp)(\?\S*)?$/i;

/** Summarises a message in one line. A picture is sent as its address, with or without text after it. */
export function tellMessage(name: string, body: string): string {
  const [first = '', ...words] = body.split(' ');
  const text = PICTURE.test(first) ? words.join(' ') : body;
  return text ? `${getFirstName(name)}: ${text}` : `${getFirstName(name)} sent a picture`;
}
