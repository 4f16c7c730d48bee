import { isInside } from '../access/isInside';
import { getRelation } from '../access/relations';
import { sendPush } from '../mail/sendPush';
import type { StoredActivity } from '../quests/countActivities';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import { onStudioActivity } from './activities';
import { onWritten } from './onWritten';

const toFeedPath = (uid: string) => `users/${uid}/user_activity_notifications`;

/**
 * Alerts followers to new studios that they may enter, and adds what happens there to their feeds. A new follower's
 * feed begins with the last seven days.
 */
export function tellFollowers(services: Services): void {
  const { events, store, clock } = services;
  const findFollowers = (uid: string, studioId: string) =>
    store
      .all(`users/${uid}/followers`)
      .map(({ id }) => id)
      .filter((id) => isInside(store, `studios/${studioId}`, id));

  const wantsAlert = (uid: string, player: string) =>
    store.get<StoredUser>(`users/${uid}`)?.isFriendEnabled && getRelation(store, uid, player).isAlert;

  events.on('studio opened', ({ studioId, studio: { authorId } }) => {
    const name = store.get<StoredUser>(`users/${authorId}`)?.name ?? '';
    const push = {
      title: 'Virel',
      body: `${name} has opened a studio. Come and listen!`,
      deepLink: `virel://studios/${studioId}`,
    };
    for (const follower of findFollowers(authorId, studioId)) {
      if (wantsAlert(follower, authorId)) sendPush(services, { from: authorId, to: follower }, push);
    }
  });

  onStudioActivity(events, ({ id, type, userId, metadata, studioId }) => {
    const entry = { type, userId, metadata, timeCreated: clock.date() };
    // Kept for people who follow this one later.
    store.set(`users/${userId}/activities/${id}`, entry);
    for (const follower of findFollowers(userId, studioId)) store.set(`${toFeedPath(follower)}/${id}`, entry);
  });

  onWritten(services, 'users/*/following', ({ ids: [me = '', other = ''], before, after }) => {
    if (!!before === !!after) return;
    for (const { id, data } of store.all<StoredActivity>(`users/${other}/activities`)) {
      const path = `${toFeedPath(me)}/${id}`;
      if (!after) store.delete(path);
      else if (isInside(store, `studios/${data.metadata?.studioId}`, me)) store.set(path, { ...data });
    }
  });
}
