import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { EMOJIS } from '@/data/contract/EMOJIS';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

interface Props {
  isDark: boolean;
  onSubmit: (emoji: string) => Promise<void>;
  onClose: () => void;
}

export const EmojiRow = ({ isDark, onSubmit, onClose }: Props) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={styles.row}
  >
    <OKA.Svg icon="X" color="Gravity" aria-label="Close emoji" onPress={onClose} />
    {EMOJIS.map((emoji) => (
      <ChatEmoji key={emoji} emoji={emoji} isDark={isDark} onSubmit={onSubmit} />
    ))}
  </ScrollView>
);

function ChatEmoji({ emoji, isDark, onSubmit }: Pick<Props, 'isDark' | 'onSubmit'> & { emoji: string }) {
  const [isBusy, setIsBusy] = useState(false);
  const send = async () => {
    dismissKeyboard();
    setIsBusy(true);
    await onSubmit(emoji);
    setIsBusy(false);
  };
  return (
    <PlainPressable
      aria-label={`Send ${emoji}`}
      disabled={isBusy}
      // Without its promise, a quick second tap sends another one.
      onPress={() => void send()}
      style={[styles.chip, { backgroundColor: Colors[isDark ? 'Galactic' : 'CosmicHaze'] }]}
    >
      <OKA.Text.Body1>{emoji}</OKA.Text.Body1>
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: Space.XS },
  chip: { padding: Space.XS, borderRadius: Radius.L },
});
