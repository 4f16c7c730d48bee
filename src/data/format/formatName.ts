// A letter keeps the marks that belong to it: without them Hindi, Thai or Tamil names fall apart. Hieroglyphs,
// the information sign and variation selectors count as pictures.
const ALLOWED =
  /(?![\u{13000}-\u{1342F}\u2139])\p{L}(?:(?![\uFE00-\uFE0F])[\p{Mn}\p{Mc}])*|[\p{N}\p{Z}!',\-.?]/gu;

/** The text with everything left out that a display name may not hold, such as emojis and most signs. */
export function formatName(text: string): string {
  return (text.match(ALLOWED) ?? []).join('');
}
