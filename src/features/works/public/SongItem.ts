/** A work offered by the song picker, wherever it comes from. */
export interface SongItem {
  id: string;
  name: string;
  composer?: string;
  songType: number;
  imageUrl?: string;
  source?: string;
  authorId?: string;
  /** Only on hits of the search index. */
  objectID?: string;
}
