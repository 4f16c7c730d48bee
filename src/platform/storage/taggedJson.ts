const DATE = '$date';

/** JSON in which a `Date` comes back as a `Date`. */
export const stringifyTagged = (value: unknown): string =>
  JSON.stringify(value, function (this: Record<string, unknown>, key, field) {
    const raw = this[key]; // `field` has already been turned into text by Date.toJSON
    return raw instanceof Date ? { [DATE]: raw.getTime() } : field;
  });

export const parseTagged = (text: string): unknown =>
  JSON.parse(text, (_, field) =>
    typeof field === 'object' && field !== null && typeof field[DATE] === 'number'
      ? new Date(field[DATE])
      : field,
  );
