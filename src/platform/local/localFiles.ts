import type { Files } from '../files/Files';
import { ServiceError } from '../ServiceError';
import type { LocalConnection } from './LocalConnection';

export const localFiles = (connection: LocalConnection): Files => ({
  async upload(path, localUri) {
    // The picker's address, "blob:…" or "file://…", is readable like any other.
    const content = await fetch(localUri)
      .then((response) => response.blob())
      .catch(() => {
        throw new ServiceError('invalid-argument', 'The picture can’t be read.');
      });
    const { url } = await connection.put<{ url: string }>(`/files/${path}`, content);
    return url;
  },
  renewAddress: async (address) => address,
});
