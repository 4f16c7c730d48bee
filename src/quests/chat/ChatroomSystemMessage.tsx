import { StyleSheet, View } from 'react-native';
import { formatTimeMedian } from '@/data/format/formatTimeMedian';
import { getUnixFromPubnub } from '@/data/format/getUnixFromPubnub';
import type { ChatroomMessageRecord } from '@/data/quests/contract/ChatroomMessageRecord';
import { OKA } from '@/ui/OKA';
import { Space } from '@/ui/theme/Space';

/** A line of the backend itself. */
export const ChatroomSystemMessage = ({ timetoken, body }: ChatroomMessageRecord) => (
  <View style={styles.lines}>
    <OKA.Text.Desc2 center color="Pebble">
      {formatTimeMedian(getUnixFromPubnub(timetoken))}
    </OKA.Text.Desc2>
    <OKA.Text.Desc1 center color="Pebble">
      {body}
    </OKA.Text.Desc1>
  </View>
);

const styles = StyleSheet.create({ lines: { padding: Space.M, gap: Space.XXS } });
