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
