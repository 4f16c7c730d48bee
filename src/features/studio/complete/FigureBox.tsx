/*
 * Draws a bordered box with a label strip on top, the figure in the middle and an optional badge
 * across the lower edge. The same content goes into a plain view or a pressable one, depending on
 * whether a press handler is given.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ColorName, Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

interface Props {
  label: string;
  /**
   * Laid out in a row, so an icon and a number can be passed side by side.
   */
  children: ReactNode;
  /** Shown in a badge over the lower edge. */
  extra?: string;
  /**
   * Colours only the border of the badge, so it has no effect without `extra`.
   */
  extraColor?: ColorName;
  onPress?: () => void;
  'aria-label'?: string;
}

/** A labelled figure, such as XP or minutes. */
export function FigureBox({
  label,
  children,
  extra,
  extraColor = 'CosmicHaze',
  onPress,
  'aria-label': spoken,
}: Props) {
  const content = (
    <>
      <View style={styles.strip}>
        <OKA.Text.Desc2 bold color="Gravity">
          {label}
        </OKA.Text.Desc2>
      </View>
      <View style={styles.body}>{children}</View>
      {extra ? (
        <View style={styles.extraPlace}>
          <View style={[styles.extra, { borderColor: Colors[extraColor] }]}>
            <OKA.Text.Desc2 bold white>
              {extra}
            </OKA.Text.Desc2>
          </View>
        </View>
      ) : null}
    </>
  );
  // With a spoken label, the whole box is announced as one image. Without it, the box isn't
  // grouped and its texts stay separate for screen readers.
  if (!onPress) {
    return (
      <View
        accessible={Boolean(spoken)}
        role={spoken ? 'img' : undefined}
        aria-label={spoken}
        style={styles.box}
      >
        {content}
      </View>
    );
  }
  return (
    <PlainPressable aria-label={spoken} onPress={onPress} style={styles.box}>
      {content}
    </PlainPressable>
  );
}

/**
 * The strip's radius is one less than the box's because it lies inside a border one unit wide. The
 * negative margins of `extraPlace` pull the badge up over the edge.
 */
const styles = StyleSheet.create({
  box: { flexGrow: 1, flexBasis: 0, borderWidth: 1, borderColor: Colors.CosmicHaze, borderRadius: Radius.M },
  strip: {
    alignItems: 'center',
    paddingVertical: Space.XXS,
    borderTopLeftRadius: Radius.M - 1,
    borderTopRightRadius: Radius.M - 1,
    backgroundColor: Colors.Cosmic,
  },
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Space.XS,
    minHeight: 3 * Space.L,
  },
  /** Part of the layout, so that large font sizes make the box taller instead of covering the figure. */
  extraPlace: { marginVertical: -Space.S, alignItems: 'center' },
  extra: {
    paddingHorizontal: Space.S,
    paddingVertical: Space.XXXS,
    borderWidth: 1,
    borderRadius: Radius.Round,
    backgroundColor: Colors.DeepSpace,
  },
});
