import { useEffect, useState } from 'react';
import { handleError } from '@/app/base/handleError';
import { useScreenFocus } from '@/app/base/navigation/useScreenFocus';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import type { LastOpened } from './getUnreadGroups';

/** Under this key the device remembers when a group's chat was last open. */
export const getLastOpenedKey = (groupId: string) => `groupId${groupId}`;

async function readLastOpened(groupIds: readonly string[]): Promise<LastOpened> {
  const entries = groupIds.map(async (id) => {
    const stored = await deviceStorage.getItem(getLastOpenedKey(id));
    return stored ? [[id, Number.parseInt(stored, 10)]] : [];
  });
  return Object.fromEntries((await Promise.all(entries)).flat());
}

/**
 * When the chats of these groups were last open, read again whenever the screen comes or goes. Undefined until
 * the device has answered.
 */
export function useGroupsLastOpenedById(groups: readonly { id: string }[]): LastOpened | undefined {
  const [lastOpened, setLastOpened] = useState<LastOpened>();
  const isFocused = useScreenFocus();
  const ids = JSON.stringify(groups.map(({ id }) => id));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the focus tells that a chat may have been opened
  useEffect(() => {
    let isNewest = true;
    readLastOpened(JSON.parse(ids) as string[]).then((read) => {
      if (isNewest) setLastOpened(read);
    }, handleError);
    return () => {
      isNewest = false;
    };
  }, [ids, isFocused]);
  return lastOpened;
}
