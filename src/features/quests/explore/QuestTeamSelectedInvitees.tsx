import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { getFirstName } from '@/format/names';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { FINGER } from '@/theme/touchSizes';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

interface Props {
  invitees: readonly PublicUser[];
  onPressRemove: (invitee: PublicUser) => void;
}

/** Scrolls to the friend who was added last. */
export function QuestTeamSelectedInvitees({ invitees, onPressRemove }: Props) {
  const scrollRef = useRef<ScrollView>(null);
  const { length } = invitees;
  useEffect(() => {
    if (length === 0) return;
    const timer = setTimeout(() => scrollRef.current?.scrollToEnd({ animated: true }), 100);
    return () => clearTimeout(timer);
  }, [length]);
  return (
    <ScrollView
      ref={scrollRef}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.scroll}
      contentContainerStyle={styles.strip}
    >
      {invitees.map((invitee) => (
        <View key={invitee.uid} style={styles.invitee}>
          <OKA.Avatar uri={invitee.avatarUrl} width={Width.ImageM} />
          <OKA.Text.Desc1 center color="Pebble" numberOfLines={1}>
            {getFirstName(invitee.name ?? '')}
          </OKA.Text.Desc1>
          <OKA.Svg
            xxs
            icon="Minus_XS"
            aria-label={`Remove ${invitee.name}`}
            onPress={() => onPressRemove(invitee)}
            style={styles.remove}
          />
        </View>
      ))}
    </ScrollView>
  );
}

const REMOVE_SIZE = 22;

/** Free room around the buttons for a finger, which the strip would otherwise cut. */
const SLOP = (FINGER - REMOVE_SIZE) / 2;

const styles = StyleSheet.create({
  scroll: { marginTop: -SLOP },
  strip: { gap: Space.L, paddingTop: Space.XS + SLOP, paddingRight: Space.XS + SLOP },
  invitee: { width: Width.ImageM, gap: Space.XXS },
  remove: {
    position: 'absolute',
    top: -Space.XS,
    right: -Space.XS,
    borderWidth: 1,
    borderColor: Colors.Clay,
    borderRadius: Radius.Round,
    backgroundColor: Colors.White,
  },
});
