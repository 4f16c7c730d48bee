import type { Files } from '@/platform/files/Files';

interface Place {
  files: Files;
  /** Download addresses may be relative to it. */
  url: string;
}

export function filesContract(open: () => Promise<Place>): void {
  test('an uploaded picture can be read at the address that comes back', async () => {
    const { files, url } = await open();
    const address = await files.upload('userAvatars/selma/one two.png', 'data:image/png,picture');
    const picture = await fetch(new URL(address, url));
    expect([picture.headers.get('content-type'), await picture.text()]).toEqual(['image/png', 'picture']);
    await expect(files.upload('userAvatars/selma/none.png', 'file:///none.png')).rejects.toMatchObject({
      name: 'ServiceError',
      code: 'invalid-argument',
    });
  });
}
