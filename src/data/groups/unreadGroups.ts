import { useEffect, useMemo, useState } from 'react';
import { handleError } from '@/base/handleError';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { serverNow } from '@/base/serverTime';
import type { MyGroup } from '@/data/groups/groupLists';
import { deviceStorage } from '@/platform/storage/deviceStorage';

/**
 * When each group's chat was last open on this device, in milliseconds. Chats that were never open have no
 * entry.
 */
type LastOpened = Readonly<Partial<Record<string, number>>>;

type Row = Pick<MyGroup, 'id' | 'lastMessage' | 'lastMessageTime'>;

const getLastOpenedKey = (groupId: string) => `groupId${groupId}`;

/** `newest` is when the newest message was sent, in case this device's clock is behind. */
export const setLastOpened = (groupId: string, newest: Date): Promise<void> =>
  deviceStorage
    .setItem(getLastOpenedKey(groupId), String(Math.max(serverNow(), newest.getTime())))
    .catch(handleError);

async function readStamp(groupId: string): Promise<number | undefined> {
  const stored = await deviceStorage.getItem(getLastOpenedKey(groupId));
  return stored ? Number.parseInt(stored, 10) : undefined;
}

/** A chat that was never open counts as opened now. */
export async function getLastOpened(groupId: string, receive: (time: number) => void): Promise<void> {
  const stored = await readStamp(groupId).catch(() => undefined);
  receive(stored ?? serverNow());
}

async function readLastOpened(groupIds: readonly string[]): Promise<LastOpened> {
  const entries = groupIds.map(async (id) => [id, await readStamp(id)] as const);
  return Object.fromEntries((await Promise.all(entries)).filter(([, stamp]) => stamp !== undefined));
}

/**
 * When the chats of these groups were last open, read again whenever the screen gains or loses focus.
 * Undefined until the device's storage has answered.
 */
export function useGroupsLastOpenedById(groups: readonly { id: string }[]): LastOpened | undefined {
  const [lastOpened, setOpened] = useState<LastOpened>();
  const isFocused = useScreenFocus();
  const ids = JSON.stringify(groups.map(({ id }) => id));
  // biome-ignore lint/correctness/useExhaustiveDependencies: when the focus changes, a chat may have been opened
  useEffect(() => {
    let isNewest = true;
    readLastOpened(JSON.parse(ids) as string[]).then((read) => {
      if (isNewest) setOpened(read);
    }, handleError);
    return () => {
      isNewest = false;
    };
  }, [ids, isFocused]);
  return lastOpened;
}

/**
 * Ids of the groups with something new, starting with the one opened longest ago. A chat with messages that
 * was never opened counts as read, but an empty one counts as new until it has been opened. If the user sees
 * none of its messages, it counts as read.
 */
export function getUnreadGroups(groups: readonly Row[], lastOpened: LastOpened): string[] {
  const openedAt = (id: string) => lastOpened[id] ?? 0;
  return groups
    .filter(({ id, lastMessage, lastMessageTime }) =>
      lastMessageTime
        ? lastOpened[id] !== undefined && lastMessageTime.getTime() > openedAt(id)
        : lastMessage === undefined && lastOpened[id] === undefined,
    )
    .map(({ id }) => id)
    .sort((a, b) => openedAt(a) - openedAt(b));
}

export function useGroupsUnread(groups: readonly Row[]): string[] {
  const lastOpened = useGroupsLastOpenedById(groups);
  return useMemo(() => (lastOpened ? getUnreadGroups(groups, lastOpened) : []), [groups, lastOpened]);
}
