/** A value that the database computes when it writes the field. */
export type FieldOperation =
  | { readonly operation: 'serverTime' }
  | { readonly operation: 'deleteField' }
  | { readonly operation: 'increment'; readonly by: number }
  | { readonly operation: 'arrayUnion'; readonly items: readonly unknown[] }
  | { readonly operation: 'arrayRemove'; readonly items: readonly unknown[] };

const operations = new WeakSet<object>();

/** Marks a plain object, such as one received over the wire, as an operation. */
export const toFieldOperation = <T extends FieldOperation>(operation: T): T => {
  operations.add(operation);
  return Object.freeze(operation);
};

export const serverTime = () => toFieldOperation({ operation: 'serverTime' });
export const deleteField = () => toFieldOperation({ operation: 'deleteField' });
export const increment = (by: number) => toFieldOperation({ operation: 'increment', by });
export const arrayUnion = (...items: unknown[]) => toFieldOperation({ operation: 'arrayUnion', items });
export const arrayRemove = (...items: unknown[]) => toFieldOperation({ operation: 'arrayRemove', items });

/** Compares identities, so that a stored object that merely looks like an operation stays data. */
export const isFieldOperation = (value: unknown): value is FieldOperation =>
  typeof value === 'object' && value !== null && operations.has(value);
