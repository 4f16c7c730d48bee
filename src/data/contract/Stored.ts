/** A document as it is stored: years of data, so any field may be missing or null. */
export type Stored<Fields> = { readonly [Field in keyof Fields]?: Fields[Field] | null };
