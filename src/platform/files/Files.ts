/** Hosted file storage. */
export interface Files {
  /** Stores the picture or clip found at a local address and gives its download address. */
  upload(path: string, localUri: string): Promise<string>;
}
