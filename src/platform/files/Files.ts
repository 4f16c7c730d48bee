/** Hosted file storage. */
export interface Files {
  /** Stores the picture or clip found at a local address and gives its download address. */
  upload(path: string, localUri: string): Promise<string>;
  /** An address under which the file can be loaded now: those that were noted long ago may have expired. */
  renewAddress(address: string): Promise<string>;
}
