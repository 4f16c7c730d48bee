import type { ShareLink } from '@/platform/deepLinks/DeepLinkService';
import { ServiceError } from '@/platform/ServiceError';
import { makeId } from '../database/DocumentStore';
import type { Services } from '../Services';
import type { PostHandler } from './Call';

const CODE_LENGTH = 8;

/** Short links: each leads to the app's first page with its code, for which the app then gets the path. */
export function linkRequests({ store, url }: Services): PostHandler {
  return ({ rest }, body) => {
    if (rest === 'create') {
      const code = makeId().slice(0, CODE_LENGTH);
      store.set(`links/${code}`, body as unknown as ShareLink & Record<string, unknown>);
      return { url: `${url()}/?link=${code}` };
    }
    const link = store.get<ShareLink>(`links/${body.code}`);
    if (!link) throw new ServiceError('not-found', 'This link leads nowhere.');
    return { $deeplink_path: link.path };
  };
}
