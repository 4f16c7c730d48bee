import type { GroupMemberRow } from '@/data/groups/groupMembers';

const LEADERS = 3;

type Member = Pick<GroupMemberRow, 'hideActivity' | 'progressMinutes'>;

/**
 * `leaders` is empty unless more than three members have practised. `list` has everybody else, with those who
 * haven't practised at the end.
 */
export function getWeekOfMembers<Row extends Member>(members: readonly Row[]) {
  const shown = members.filter(({ hideActivity }) => !hideActivity);
  const practising = shown
    .filter(({ progressMinutes }) => progressMinutes > 0)
    .sort((a, b) => b.progressMinutes - a.progressMinutes);
  const leaders = practising.length > LEADERS ? practising.slice(0, LEADERS) : [];
  const rest = practising.slice(leaders.length);
  const list = [...rest, ...shown.filter(({ progressMinutes }) => progressMinutes === 0)];
  return {
    leaders,
    list,
    heading: list.length > 1 ? (rest.length >= LEADERS ? 'Everyone ' : 'This week') : '',
  };
}
