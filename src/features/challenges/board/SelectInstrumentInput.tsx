/*
 * Lets the user pick a leaderboard by its label and reports the board's tag to the parent, which
 * owns the selection. Tags are turned into labels for display only.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ALL_INSTRUMENTS } from '@/data/users/contract/instruments';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { SingleSelectInput } from '@/ui/controls/SingleSelectInput';
import { getBoardLabel } from './getBoardLabel';

interface Props {
  leaderboardType: string;
  setLeaderboardType: (board: string) => void;
  leaderboardTypeOptions?: readonly string[];
  /** Shown to the right of the picker. */
  children?: ReactNode;
}

/** A picker for a challenge's boards, most of which are instruments. */
export function SelectInstrumentInput({
  leaderboardType,
  setLeaderboardType,
  leaderboardTypeOptions = ALL_INSTRUMENTS,
  children,
}: Props) {
  // Each item keeps its tag in onPress, so sorting by label can't mix up the boards. The sort
  // works on the new array from map and leaves the caller's options, which may be a shared
  // constant, in their order.
  const actionItems = leaderboardTypeOptions
    .map((board) => ({ label: getBoardLabel(board), onPress: () => setLeaderboardType(board) }))
    .sort((a, b) => (a.label < b.label ? -1 : 1));
  return (
    <View style={styles.row}>
      <SingleSelectInput
        isOverlay
        title="Select instrument"
        value={getBoardLabel(leaderboardType)}
        actionItems={actionItems}
        backgroundColor="Clay"
        width={Width.Screen - 3 * Space.XXL - Space.M}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: Space.M } });
