import { LONGEST, mapOf, optional, text } from '@/data/contract/fields';
import type { ShareLink } from '@/platform/deepLinks/DeepLinkService';
import { ServiceError } from '@/platform/ServiceError';
import { makeId } from '../database/DocumentStore';
import type { Services } from '../Services';
import type { PostHandler } from './Call';
import { dispatch } from './dispatch';

const CODE_LENGTH = 8;

/** A short link opens the app with a code, and the app then requests the path for it. */
export const linkRequests = ({ store, url }: Services): PostHandler =>
  dispatch<{ create: ShareLink; read: { code: string } }>(
    {
      create(link) {
        const code = makeId().slice(0, CODE_LENGTH);
        store.set(`links/${code}`, { ...link });
        return { url: `${url()}/?link=${code}` };
      },
      read({ code }) {
        const link = store.get<ShareLink>(`links/${code}`);
        if (!link) throw new ServiceError('not-found', 'This link leads nowhere.');
        return { $deeplink_path: link.path };
      },
    },
    {
      create: {
        path: text(LONGEST.address),
        title: optional(text(LONGEST.text)),
        description: optional(text(LONGEST.text)),
        imageUrl: optional(text(LONGEST.address)),
        feature: optional(text()),
        metadata: optional(mapOf(text(LONGEST.address))),
      },
      read: { code: text() },
    },
  );
