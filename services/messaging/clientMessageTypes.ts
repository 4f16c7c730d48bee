/**
 * What clients may publish on a studio's channels, by the channel's beginning. Ends, teleports, boosts, songs and
 * the listeners' signals come from the services alone.
 */
const TYPES: readonly (readonly [prefix: string, types: readonly string[]])[] = [
  ['studio.player.', ['FOCUS_STUDIO', 'UNFOCUS_STUDIO', 'BREAK_STUDIO']],
  ['studio.listeners.', ['JOIN_CHANNEL', 'LEAVE_CHANNEL']],
  ['studio.', ['MESSAGE_STUDIO', 'STUDIO_FOCUS_CHANGED', 'STUDIO_BREAK_CHANGED']],
];

export function mayPublish(channel: string, message: unknown): boolean {
  const types = TYPES.find(([prefix]) => channel.startsWith(prefix))?.[1];
  return !types || types.includes(String((message as { type?: unknown } | null)?.type));
}
