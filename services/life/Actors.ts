import type { ServerRequest } from '@/data/contract/ServerFunctions';
import { HOUR, MINUTE } from '@/format/durations';
import { getTimeForUserInMillis } from '@/format/timeZones';
import { isMember } from '../access/relations';
import { makeId } from '../database/DocumentStore';
import type { StoredStudio, StoredUser } from '../records';
import type { Services } from '../Services';
import { CROWD } from '../seed/crowd';
import { MEMBERS, type Person } from '../seed/people';

const PING_MS = MINUTE;
const WAKING_HOUR = 7;
const BEDTIME_HOUR = 23;
/** Between the starts of two studios of one person. Longer than a day from waking to bedtime, so one a day at most. */
const REST_MS = 20 * HOUR;

/** Accounts with a role are there to sign in with, so they never act on their own. */
const PEOPLE: ReadonlyMap<string, Person> = new Map(
  [...MEMBERS, ...CROWD].filter(({ role }) => !role).map((person) => [person.uid, person]),
);

export interface LiveStudio {
  id: string;
  studio: Readonly<StoredStudio>;
}

interface StudioReply {
  studio: { id: string };
  error?: string;
}

export const getLocalHour = (person: Person, time: number): number =>
  new Date(getTimeForUserInMillis(time, person)).getUTCHours();

/** Lets seeded people act as real ones do: through the server functions and the studios' channels. */
export class Actors {
  constructor(private readonly services: Services) {}

  /** False for people who have deleted their account or are signed in on a device, since they act for themselves. */
  isActing = (uid: string): boolean =>
    PEOPLE.has(uid) && isMember(this.services.store, uid) && !this.services.accounts.isSignedIn(uid);

  /** Everybody who acts on their own and is awake at this time and for a span, in which they finish what they begin. */
  findAwake(span = HOUR / 2, time = this.services.clock.now()): Person[] {
    return [...PEOPLE.values()].filter(
      (person) =>
        [time, time + span].every((moment) => {
          const hour = getLocalHour(person, moment);
          return hour >= WAKING_HOUR && hour < BEDTIME_HOUR;
        }) && this.isActing(person.uid),
    );
  }

  /** Whether the person hasn't practised for this long. */
  hasRested(uid: string, time = this.services.clock.now(), rest = REST_MS): boolean {
    return !this.services.store
      .all<{ timeCreated: Date }>(`users/${uid}/user_studios_played`)
      .some(({ data }) => Math.abs(time - data.timeCreated.getTime()) < rest);
  }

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
