import font0 from '@fontsource/noto-color-emoji/files/noto-color-emoji-0-400-normal.woff';
import font1 from '@fontsource/noto-color-emoji/files/noto-color-emoji-1-400-normal.woff';
import font2 from '@fontsource/noto-color-emoji/files/noto-color-emoji-2-400-normal.woff';
import font3 from '@fontsource/noto-color-emoji/files/noto-color-emoji-3-400-normal.woff';
import font4 from '@fontsource/noto-color-emoji/files/noto-color-emoji-4-400-normal.woff';
import font5 from '@fontsource/noto-color-emoji/files/noto-color-emoji-5-400-normal.woff';
import font6 from '@fontsource/noto-color-emoji/files/noto-color-emoji-6-400-normal.woff';
import font7 from '@fontsource/noto-color-emoji/files/noto-color-emoji-7-400-normal.woff';
import font8 from '@fontsource/noto-color-emoji/files/noto-color-emoji-8-400-normal.woff';
import font9 from '@fontsource/noto-color-emoji/files/noto-color-emoji-9-400-normal.woff';
import font10 from '@fontsource/noto-color-emoji/files/noto-color-emoji-10-400-normal.woff';
import ranges from '@fontsource/noto-color-emoji/unicode.json';

/**
 * Must stay in the order in which `unicode.json` lists its ranges, because the two are matched by
 * position alone: the third range gets `font2`. A swapped pair would make the browser load a file
 * without the wanted characters.
 */
const files = [font0, font1, font2, font3, font4, font5, font6, font7, font8, font9, font10];

/** Each file covers some of the emoji; the first one has the flags. */
export const emojiFonts = Object.values(ranges).map((range, index) => ({ range, file: files[index] }));
