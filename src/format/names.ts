/** "hello wORLD" → "Hello World" */
export function formatCamel(text: string): string {
  return text
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .join(' ');
}

// A letter keeps the marks that belong to it: without them Hindi, Thai or Tamil names fall apart. Hieroglyphs,
// the information sign and variation selectors count as pictures.
const ALLOWED =
  /(?![\u{13000}-\u{1342F}\u2139])\p{L}(?:(?![\uFE00-\uFE0F])[\p{Mn}\p{Mc}])*|[\p{N}\p{Z}!',\-.?]/gu;

/** The text with everything left out that a display name may not hold, such as emojis and most signs. */
export function formatName(text: string): string {
  return (text.match(ALLOWED) ?? []).join('');
}

/** The name up to its first blank; empty without a name. */
export const getFirstName = (name: string | undefined): string => name?.split(' ')[0] ?? '';

/** Côte d'Ivoire and the Congo: there the leading 0 is part of the number. */
const CODES_WITH_LEADING_ZERO = ['225', '242'];

/**
 * The number as sign-in takes it: "+", the country's code, the digits without the zero of domestic calls.
 * One typed with a "+" of its own is complete.
 */
export function formatPhone(countryCode: string, phoneNumber: string): string {
  const digits = phoneNumber.replace(/\D/g, '');
  if (/^\s*\+/.test(phoneNumber)) return `+${digits}`;
  const isZeroKept = CODES_WITH_LEADING_ZERO.includes(countryCode);
  return `+${countryCode}${isZeroKept ? digits : digits.replace(/^0/, '')}`;
}
