export { getEmojiForInsturment } from './instruments';
