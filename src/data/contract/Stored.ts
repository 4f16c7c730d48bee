/** A document as it is stored. Any field may be missing or null, since some documents are years old. */
export type Stored<Fields> = { readonly [Field in keyof Fields]?: Fields[Field] | null };
