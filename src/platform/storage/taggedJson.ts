const DATE = '$date';

/** JSON that preserves dates. */
export const stringifyTagged = (value: unknown): string =>
  JSON.stringify(value, function (this: Record<string, unknown>, key, field) {
    const raw = this[key]; // `Date.toJSON` has already turned `field` into a string
    return raw instanceof Date ? { [DATE]: raw.getTime() } : field;
  });

export const parseTagged = (text: string): unknown =>
  JSON.parse(text, (_, field) =>
    typeof field === 'object' && field !== null && typeof field[DATE] === 'number'
      ? new Date(field[DATE])
      : field,
  );
