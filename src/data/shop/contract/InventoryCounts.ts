/** What the user owns, by item type. A type without an entry counts 0. */
export type InventoryCounts = Partial<Record<string, { count: number }>>;
