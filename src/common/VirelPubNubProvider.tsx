import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';
import { services } from '@/base/services';
import { getStudioCurrent, useStudiosCurrentQuery } from '@/data/studios/currentStudios';
import { useMe } from '@/data/users/MeContext';
import { MINUTE } from '@/format/durations';
import type { MessagingClient } from '@/platform/messaging/Messaging';

const MessagingContext = createContext<MessagingClient | undefined>(undefined);

/** The signed-in user's messaging client, shared by studios, groups and quests. */
export function usePubNub(): MessagingClient {
  const client = useContext(MessagingContext);
  if (!client) throw new Error('There is no messaging client outside the signed-in tree.');
  return client;
}

/** Tokens expire, and don't cover groups that the user has joined since. */
function renewRefusedToken(client: MessagingClient, uid: string): void {
  let askedAt = 0;
  client.watchStatus(async ({ category }) => {
    if (category !== 'PNAccessDeniedCategory' || Date.now() - askedAt < MINUTE) return;
    askedAt = Date.now();
    const reply = await getStudioCurrent(uid).catch(() => undefined);
    if (reply?.pubnubToken) client.setToken(reply.pubnubToken);
  });
}

/**
 * Renders nothing until the client exists. It is destroyed with its user's session, so that nobody stays
 * present under the old name.
 */
export function VirelPubNubProvider({ children }: PropsWithChildren) {
  const { uid } = useMe().me;
  const [client, setClient] = useState<MessagingClient>();
  useEffect(() => {
    if (!uid) return;
    const made = services().messaging.createClient(uid);
    renewRefusedToken(made, uid);
    setClient(made);
    return () => made.destroy();
  }, [uid]);
  // Studios and chatrooms provide newer tokens later.
  const token = useStudiosCurrentQuery({ args: { meUid: uid } }).data?.pubnubToken;
  useEffect(() => {
    if (token) client?.setToken(token);
  }, [client, token]);
  return client && <MessagingContext.Provider value={client}>{children}</MessagingContext.Provider>;
}
