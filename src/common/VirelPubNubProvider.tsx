import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';
import { noop } from '@/base/noop';
import { retryWithBackoff } from '@/base/retryWithBackoff';
import { services } from '@/base/services';
import { waitForConnection } from '@/data/calls/waitForConnection';
import { getStudioCurrent, useStudiosCurrentQuery } from '@/data/studios/currentStudios';
import { useMe } from '@/data/users/MeContext';
import type { MessagingClient } from '@/platform/messaging/Messaging';
import { withinTime } from '@/platform/withinTime';

const MessagingContext = createContext<MessagingClient | undefined>(undefined);

/** The signed-in user's messaging client, shared by studios, groups and quests. */
export function usePubNub(): MessagingClient {
  const client = useContext(MessagingContext);
  if (!client) throw new Error('There is no messaging client outside the signed-in tree.');
  return client;
}

/** The service refuses a token well within this time. */
const REFUSAL_MS = 10_000;

/**
 * Tokens expire, and don't cover groups that the user has joined since. After a refusal, this asks for another token
 * until one works or the refused channels are left.
 */
function renewRefusedToken(client: MessagingClient, uid: string): void {
  let refused: readonly string[] = [];
  let isRenewing = false;
  let noteRefusal = noop;
  const isWanted = () => client.subscribedChannels().some((channel) => refused.includes(channel));

  const renew = async () => {
    const { pubnubToken } = await getStudioCurrent(uid);
    if (!pubnubToken) throw new Error('There is no messaging token.');
    const refusal = new Promise<boolean>((resolve) => {
      noteRefusal = () => resolve(true);
    });
    client.setToken(pubnubToken);
    if (await withinTime(refusal, REFUSAL_MS, () => false)) throw new Error('The new token was refused too.');
  };

  client.watchStatus(async ({ category, channels }) => {
    if (category !== 'PNAccessDeniedCategory') return;
    refused = channels ?? client.subscribedChannels();
    noteRefusal();
    if (isRenewing || !isWanted()) return;
    isRenewing = true;
    await retryWithBackoff(renew, { isWanted, wait: (ms) => waitForConnection(client, ms) }).catch(noop);
    isRenewing = false;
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
