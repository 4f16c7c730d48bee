import { createHmac } from 'node:crypto';
import { ServiceError } from '@/platform/ServiceError';
import type { SearchRequest } from '@/platform/search/Search';
import { makeToken } from '../auth/secrets';
import type { PostHandler } from '../http/Call';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

const INDICES: Readonly<Record<string, { searched: readonly string[]; shown: readonly string[] }>> = {
  users: {
    searched: ['name', 'username'],
    shown: ['name', 'username', 'avatarUrl', 'instrument', 'isTeacher', 'isFellow', 'isDeleted'],
  },
  groups: {
    searched: ['name', 'description'],
    shown: ['name', 'description', 'avatarUrl', 'isPublic', 'memberCount', 'memberAvatars', 'isDeleted'],
  },
  songs: {
    searched: ['name', 'composer'],
    shown: ['name', 'composer', 'imageUrl', 'songType', 'source', 'playerCount', 'totalMinutes', 'isDeleted'],
  },
};
const MOST_HITS = 60;

const fold = (text: unknown): string =>
  String(text ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

/** A key opens one index, as those of the hosted search services do. */
const secret = makeToken();
const keyFor = (index: string): string => createHmac('sha256', secret).update(index).digest('base64url');

const toKeys = ({ indices }: { indices: string[] }) =>
  Object.fromEntries(
    indices
      .filter((index) => Object.hasOwn(INDICES, index))
      .map((index) => [index, { token: keyFor(index) }]),
  );

/** Every word of the query must stand somewhere in the searched fields. */
export function searchRequests({ store }: Services): PostHandler {
  return (_call, body) => {
    const { index, key, query, limit = MOST_HITS } = body as unknown as SearchRequest;
    const fields = INDICES[index];
    if (!fields || key !== keyFor(index))
      throw new ServiceError('permission-denied', 'This key opens no such index.');
    const words = fold(query).split(/\s+/);
    return store
      .all(index)
      .filter(({ data }) => {
        const text = fields.searched.map((field) => fold(data[field])).join(' ');
        return data.isPublic !== false && !data.isDeleted && words.every((word) => text.includes(word));
      })
      .slice(0, limit)
      .map(({ id, data }) => ({
        objectID: id,
        _firestore_id: id,
        ...Object.fromEntries(
          fields.shown.filter((field) => field in data).map((field) => [field, data[field]]),
        ),
      }));
  };
}

export function searchFunctions({ store }: Services): FunctionHandlers {
  return {
    'http-getAlgoliaToken': toKeys,
    'http-getMeilisearchToken': toKeys,

    /** Recordings of elsewhere, in the form of the music service that the hosted backend asks. */
    'http-getSpotifySearch': ({ query }) => {
      const words = fold(query).split(/\s+/);
      const found = store
        .all<{ name: string; artist: string; imageUrl: string }>('catalogue')
        .filter(({ data }) => {
          const text = fold(`${data.name} ${data.artist}`);
          return words.every((word) => text.includes(word));
        });
      return {
        tracks: {
          items: found.slice(0, 20).map(({ id, data }) => ({
            id,
            name: data.name,
            artists: [{ id: fold(data.artist).replace(/[^a-z0-9]+/g, '-'), name: data.artist }],
            album: { images: [{ url: data.imageUrl }] },
          })),
        },
      };
    },
  };
}
