/*
 * Shows a work with its usage figures as one card that opens the work's page. The figures are
 * formatted once into `facts`, which feeds both the visible row and the accessibility label. The
 * inner song card gets no press handler, so the press is handled by the card as a whole.
 */
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { DIM_WIDTH } from '@/base/screen';
import { isPrivateWork } from '@/data/works/contract/privateWorks';
import type { Work } from '@/data/works/contract/SongRecord';
import { formatHHMMfromMins } from '@/format/durations';
import { formatPluralString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { SongCard } from '@/ui/songs/SongCard';

interface Props {
  work: Work;
  width?: number;
}

/**
 * The default leaves an M space at each side of the screen.
 */
export function WorkPreviewCard({ work, width = DIM_WIDTH - 2 * Space.M }: Props) {
  const { id, name, composer, songType, imageUrl, playerCount, totalMinutes, playCount } = work;
  // Each entry holds an icon, the figure and a word. The word is only read out, because on screen
  // the icon stands for it. The icon is also the key of the entry, so it must not occur twice.
  const facts: [IconName, string, string][] = [
    ['User_XS', formatPluralString(playerCount), 'players'],
    ['Timer_XS', formatHHMMfromMins(totalMinutes), 'practiced'],
    ['Sparkle_XS', formatPluralString(playCount), 'plays'],
  ];
  // Figures are trimmed because the label puts its own space after each of them.
  return (
    <PlainPressable
      aria-label={[name, composer, ...facts.map(([, figure, word]) => `${figure.trim()} ${word}`)].join(', ')}
      onPress={() => goTo('Work', { songId: id })}
      style={[styles.card, { width }]}
    >
      <SongCard.Search
        name={name}
        composer={composer}
        songType={songType}
        imageUrl={imageUrl}
        isPrivate={isPrivateWork(work)}
      />
      <View style={styles.facts}>
        {facts.map(([icon, figure]) => (
          <View key={icon} style={styles.fact}>
            <OKA.Svg icon={icon} xs color="Pebble" />
            <OKA.Text.Desc1 color="Pebble">{figure}</OKA.Text.Desc1>
          </View>
        ))}
      </View>
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  card: {
    justifyContent: 'space-between',
    gap: Space.XS,
    minHeight: 2 * Space.XXXL,
    padding: Space.S,
    borderWidth: 1,
    borderColor: Colors.Clay,
    borderRadius: Radius.M,
    backgroundColor: Colors.White,
  },
  facts: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.M },
  fact: { flexDirection: 'row', alignItems: 'center', gap: Space.XXS },
});
