/*
 * Draws a swatch with its name for each entry of `Colors`, so a colour added to the theme appears
 * here without a change.
 */
import { StyleSheet, View } from 'react-native';
import { type ColorName, Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { OKAText } from '../OKAText';
import { type KitSectionProps, Sample } from './Sample';

/**
 * `Object.keys` is typed as plain strings; the cast lets `Colors[name]` be looked up by a known
 * name.
 */
const names = Object.keys(Colors) as ColorName[];

export const KitColors = ({ isDark }: KitSectionProps) => (
  <Sample name="Colours" row>
    {names.map((name) => (
      <View key={name} style={styles.color}>
        <View style={[styles.tone, { backgroundColor: Colors[name] }]} />
        <OKAText.Desc2 white={isDark}>{name}</OKAText.Desc2>
      </View>
    ))}
  </Sample>
);

const styles = StyleSheet.create({
  color: { minWidth: 88, gap: 4 },
  tone: { height: 48, borderRadius: Radius.S, borderWidth: 1, borderColor: Colors.Gravity },
});
