import type { ServerRequest } from '@/data/contract/ServerFunctions';
import { MINUTE } from '@/format/durations';
import { makeId } from '../database/DocumentStore';
import type { StoredStudio, StoredUser } from '../records';
import type { Services } from '../Services';

const PING_MS = MINUTE;

export interface LiveStudio {
  id: string;
  studio: Readonly<StoredStudio>;
}

interface StudioReply {
  studio: { id: string };
  error?: string;
}

/** Lets seeded people act as real ones do: through the server functions and the studios' channels. */
export class Actors {
  constructor(private readonly services: Services) {}

  /** False for people who are signed in on a device, since they act for themselves. */
  isFree = (uid: string): boolean => !this.services.accounts.isSignedIn(uid);

  findLive(): LiveStudio[] {
    const { store } = this.services;
    return store.all('studios_live').flatMap(({ id }) => {
      const studio = store.get<StoredStudio>(`studios/${id}`);
      return studio && !studio.isEnded ? { id, studio } : [];
    });
  }

  async act(uid: string, request: ServerRequest<'http-postStudioAction'>): Promise<StudioReply> {
    return (await this.services.functions.call('http-postStudioAction', request, uid)) as StudioReply;
  }

  async ping(uid: string, studioId: string, timeSeen = new Date(0)): Promise<void> {
    if (this.services.clock.now() - timeSeen.getTime() >= PING_MS) {
      await this.act(uid, { action: 'ping', studioId });
    }
  }

  async say(uid: string, studioId: string, body: string, isReaction = false): Promise<void> {
    this.publish(uid, `studio.${studioId}`, 'MESSAGE_STUDIO', { body, id: makeId() });
    const messageType = isReaction ? 'reaction' : 'message';
    await this.services.functions.call(
      'http-postStudioMessage',
      { studioId, messageType, message: body },
      uid,
    );
  }

  announce(uid: string, studioId: string, type: 'JOIN_CHANNEL' | 'LEAVE_CHANNEL'): void {
    this.publish(uid, `studio.listeners.${studioId}`, type, {});
  }

  private publish(uid: string, channel: string, type: string, fields: object) {
    const user = this.services.store.get<StoredUser>(`users/${uid}`);
    if (!user) return;
    const sender = {
      uid,
      name: user.name,
      avatarUrl: user.avatarUrl ?? '',
      tag: user.studioMedia?.[0] ?? 'music',
      level: user.level ?? '',
      bio: user.bio ?? '',
      isTeacher: user.isTeacher ?? false,
      isFellow: user.isFellow ?? false,
      isAnon: false,
      isRedacted: false,
      createdAt: user.createdAt.toISOString(),
    };
    this.services.channels.publish(uid, {
      channel,
      message: { type, ...fields, ...sender },
      customMessageType: type,
    });
  }
}
