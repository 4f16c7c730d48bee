export interface Files {
  /** Uploads the file at a local address and resolves to its download address. */
  upload(path: string, localUri: string): Promise<string>;
  /** Resolves to an address that works now: one that was saved long ago may have expired. */
  renewAddress(address: string): Promise<string>;
}
