/** By group id the time at which its chat was last open on this device, in milliseconds; absent if it never was. */
export type LastOpened = Readonly<Partial<Record<string, number>>>;

interface Group {
  id: string;
  /** Absent while nobody has written. */
  lastMessageTime?: Date;
}

/**
 * Ids of the groups with something new, the one opened longest ago first. A chat with messages that was never
 * opened counts as read; an empty one is new until it has been opened once.
 */
export function getUnreadGroups(groups: readonly Group[], lastOpened: LastOpened): string[] {
  const openedAt = (id: string) => lastOpened[id] ?? 0;
  return groups
    .filter(({ id, lastMessageTime }) =>
      lastMessageTime
        ? lastOpened[id] !== undefined && lastMessageTime.getTime() > openedAt(id)
        : lastOpened[id] === undefined,
    )
    .map(({ id }) => id)
    .sort((a, b) => openedAt(a) - openedAt(b));
}
