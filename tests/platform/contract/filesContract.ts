/*
 * Uploads pictures through the given file service, downloads them again and compares type and
 * content. One source names its type and the other doesn't, in which case the service must settle
 * on image/jpeg.
 */
import type { Files } from '@/platform/files/Files';

interface Place {
  files: Files;
  /** Base of download URLs that are relative. */
  url: string;
}

export function filesContract(open: () => Promise<Place>): void {
  test('an uploaded picture can be downloaded from the returned URL', async () => {
    const { files, url } = await open();
    // A phone doesn't know the type of its own files.
    const untyped = URL.createObjectURL(new Blob(['picture']));
    for (const [localUri, type] of [
      ['data:image/png,picture', 'image/png'],
      [untyped, 'image/jpeg'],
    ] as const) {
      const address = await files.upload('userAvatars/selma/one two.png', localUri);
      // An absolute address ignores the base, and a relative one is completed by it, so services
      // may return either.
      const picture = await fetch(new URL(address, url));
      expect([picture.headers.get('content-type'), await picture.text()]).toEqual([type, 'picture']);
    }
    // A local file that can't be read counts as the caller's mistake, not as a lost connection.
    await expect(files.upload('userAvatars/selma/none.png', 'file:///none.png')).rejects.toMatchObject({
      name: 'ServiceError',
      code: 'invalid-argument',
    });
  });
}
