import type { GroupMemberRow } from '@/data/groups/groupMembers';

type Row = Pick<GroupMemberRow, 'uid' | 'isAdmin' | 'isPending'>;

/** Admins come first, then invited people, then the other members. */
export const getMemberRows = <Member extends Row>(
  members: readonly Member[],
  invited: readonly Member[],
): Member[] => [
  ...members.filter(({ isAdmin }) => isAdmin),
  ...invited.map((person) => ({ ...person, isAdmin: false, isPending: true })),
  ...members.filter(({ isAdmin }) => !isAdmin),
];

const headingOf = ({ isAdmin, isPending }: Row): string =>
  isAdmin ? 'Admin' : isPending ? 'Invites pending' : 'Members';

/** Only the first row of each kind has a heading. */
export function getHeading(rows: readonly Row[], index: number): string | undefined {
  const [row, previous] = [rows[index], rows[index - 1]];
  const heading = row && headingOf(row);
  return previous && headingOf(previous) === heading ? undefined : heading;
}
