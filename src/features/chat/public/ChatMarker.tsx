import { StyleSheet, View } from 'react-native';
import { formatMonthDay, getUnixFromPubnub } from '@/format/dates';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

interface Props {
  /** Set above the first message of a day, otherwise empty. */
  timeToken: string;
  isNew: boolean;
}

/** Separator above the first message of a day and the first unread one. */
export const ChatMarker = ({ timeToken, isNew }: Props) => (
  <View style={[styles.row, isNew && styles.new]}>
    {isNew && <OKA.Text.H5 color="Amethyst">New</OKA.Text.H5>}
    {timeToken !== '' && (
      <OKA.Text.H5 color="Pebble">{formatMonthDay(getUnixFromPubnub(timeToken))}</OKA.Text.H5>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: Space.XS,
    marginTop: Space.M,
    marginHorizontal: Space.M,
    borderBottomWidth: 1,
    borderBottomColor: Colors.Paper,
  },
  new: { borderBottomColor: Colors.Nova },
});
