import { ServiceError } from '@/platform/ServiceError';

/** More than any document needs, and few enough for recursive code. */
const MOST_LEVELS = 100;

/** Parses what a device has sent. */
export function parseJson(text: string): unknown {
  // Checked first, since parsing some megabytes of nested brackets takes seconds.
  if (isNestedDeeper(MOST_LEVELS, text)) {
    throw new ServiceError('invalid-argument', 'The request is nested too deeply.');
  }
  try {
    return JSON.parse(text);
  } catch {
    throw new ServiceError('invalid-argument', 'This is not JSON.');
  }
}

const CODES = { quote: 0x22, backslash: 0x5c, list: 0x5b, listEnd: 0x5d, map: 0x7b, mapEnd: 0x7d } as const;

/** Brackets inside texts don't count. */
function isNestedDeeper(levels: number, json: string): boolean {
  let level = 0;
  let isInText = false;
  for (let at = 0; at < json.length && level <= levels; at++) {
    const code = json.charCodeAt(at);
    if (code === CODES.quote) isInText = !isInText;
    else if (code === CODES.backslash) at++;
    else if (isInText) continue;
    else if (code === CODES.list || code === CODES.map) level++;
    else if (code === CODES.listEnd || code === CODES.mapEnd) level--;
  }
  return level > levels;
}
