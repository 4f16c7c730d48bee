/** Leaves out fields that are 0, "", false or missing, so that they aren't sent. */
export const whenSet = <Fields extends object>(fields: Fields): Partial<Fields> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value)) as Partial<Fields>;
