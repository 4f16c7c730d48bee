/** The known passages that contain the text, followed by the text itself if it is new. */
export function getPassageChoices(known: readonly string[], text: string): string[] {
  const wanted = text.trim();
  const search = wanted.toLowerCase();
  const found = known.filter((passage) => passage.toLowerCase().includes(search));
  const isNew = search !== '' && !known.some((passage) => passage.toLowerCase() === search);
  return isNew ? [...found, wanted] : found;
}
