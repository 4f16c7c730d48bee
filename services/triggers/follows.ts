import { NOTIF_TYPE } from '@/data/news/contract/notifications';
import type { Services } from '../Services';
import { notify } from './notify';
import { onWritten } from './onWritten';

/** Updates both people's lists and counts when one follows, unfollows or blocks the other. */
export function reactToFollows(services: Services): void {
  const { store, clock } = services;

  const size = (uid: string, list: string) => store.all(`users/${uid}/${list}`).length;

  for (const list of ['followers', 'following', 'friends']) {
    onWritten(services, `users/*/${list}`, ({ ids: [uid = ''], before, after }) => {
      if (!!before === !!after || !store.get(`users/${uid}`)) return;
      store.update(`users/${uid}`, {
        followerCount: size(uid, 'followers'),
        followingCount: size(uid, 'following'),
        friendCount: size(uid, 'friends'),
      });
    });
  }

  const isFollowNotice = (type: unknown) => type === NOTIF_TYPE.follow.id || type === NOTIF_TYPE.friend.id;

  const follow = (me: string, other: string, entry: { isByInvitation?: boolean }) => {
    const timeCreated = clock.date();
    store.set(`users/${other}/followers/${me}`, { timeCreated });
    const isMutual = store.get(`users/${other}/following/${me}`) !== undefined;
    if (isMutual) {
      store.set(`users/${me}/friends/${other}`, { timeCreated });
      store.set(`users/${other}/friends/${me}`, { timeCreated });
    }
    // Invitations send a notification of their own.
    if (!entry.isByInvitation) {
      const type = isMutual ? NOTIF_TYPE.friend : NOTIF_TYPE.follow;
      notify(services, other, { type, authorId: me, hasAction: !isMutual });
    }
  };

  const unfollow = (me: string, other: string) => {
    store.delete(`users/${other}/followers/${me}`);
    store.delete(`users/${me}/friends/${other}`);
    store.delete(`users/${other}/friends/${me}`);
    for (const { path, data } of store.all(`users/${other}/notifications`)) {
      const { author, notificationType } = data as { author?: { id: string }; notificationType?: number };
      if (author?.id === me && isFollowNotice(notificationType)) store.delete(path);
    }
  };

  onWritten(services, 'users/*/following', ({ ids: [me = '', other = ''], before, after }) => {
    if (!!before === !!after) return;
    if (after) follow(me, other, after);
    else unfollow(me, other);
  });

  onWritten(services, 'users/*/blocked', ({ ids: [me = '', other = ''], after }) => {
    const blocklist = store.all(`users/${me}/blocked`).map(({ id }) => id);
    if (store.get(`users/${me}`)) store.update(`users/${me}`, { blocklist });
    if (!after) return;
    store.delete(`users/${me}/following/${other}`);
    store.delete(`users/${other}/following/${me}`);
  });
}
