/** The fields to send only when set: 0, "", false and missing values are left out. */
export const whenSet = <Fields extends object>(fields: Fields): Partial<Fields> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value)) as Partial<Fields>;
