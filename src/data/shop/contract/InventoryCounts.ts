/** How many items of each type the user owns. Types without an entry count as 0. */
export type InventoryCounts = Partial<Record<string, { count: number }>>;
