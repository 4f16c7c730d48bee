import type { Files } from '../files/Files';
import { readPicture } from '../files/readPicture';
import type { LocalConnection } from './LocalConnection';

export const localFiles = (connection: LocalConnection): Files => ({
  async upload(path, localUri) {
    const { url } = await connection.put<{ url: string }>(`/files/${path}`, await readPicture(localUri));
    return url;
  },
  renewAddress: async (address) => address,
});
