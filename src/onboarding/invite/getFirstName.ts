/**
 * Keeps what stands before the first space: "Ada Maria Berg" gives "Ada".
 */
export const getFirstName = ({ name }: { name: string }): string => name.split(' ')[0] ?? '';
