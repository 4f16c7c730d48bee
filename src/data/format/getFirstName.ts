/** The name up to its first blank; empty without a name. */
export const getFirstName = (name: string | undefined): string => name?.split(' ')[0] ?? '';
