import { Fragment } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { formatPluralString } from '@/format/numbers';
import type { ColorName } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { LayoutSpacer } from '@/ui/layout/LayoutSpacer';
import { OKAText } from '@/ui/OKAText';
import { TextBody } from '@/ui/texts/TextBody';

const sizes = {
  M: { font: 'H2', gap: 'XS' },
  S: { font: 'H4', gap: 'XXS' },
  XS: { font: 'H6', gap: 'XXXS' },
} as const;

interface Look {
  size?: keyof typeof sizes;
  showUnits?: boolean;
  /** Colour of the digits. */
  fontColor?: ColorName;
  style?: StyleProp<ViewStyle>;
}

export interface TimeDisplayProps extends Look {
  days?: number;
  hours?: number;
  minutes?: number;
  seconds?: number;
  /** Hides the days, then the hours, once none are left. */
  hideCompletedSegments?: boolean;
}

const UNITS = ['day', 'hour', 'minute', 'second'] as const;
type Unit = (typeof UNITS)[number];

const formatTimePart = (value: number) => String(value).padStart(2, '0');

export function TimeDisplay({
  days = 0,
  hours = 0,
  minutes = 0,
  seconds = 0,
  hideCompletedSegments,
  ...look
}: TimeDisplayProps) {
  const values = { day: days, hour: hours, minute: minutes, second: seconds };
  const first = !hideCompletedSegments || days > 0 ? 0 : hours > 0 ? 1 : 2;
  const units = UNITS.slice(first);
  return (
    <Cells
      {...look}
      label={units.map((unit) => formatPluralString(values[unit], unit)).join(' ')}
      cells={units.map((unit) => [unit, formatTimePart(values[unit])])}
    />
  );
}

/** Shows dashes for a time that doesn't apply. */
export const TimeDisplayNotApplicable = (look: Look) => (
  <Cells {...look} label="No time" cells={UNITS.map((unit) => [unit, '-'])} />
);

type CellsProps = Look & { label: string; cells: [unit: Unit, text: string][] };

function Cells({ size = 'M', showUnits = true, fontColor, style, label, cells }: CellsProps) {
  const { font, gap } = sizes[size] ?? sizes.M;
  const soft = fontColor === 'White' ? 'Gravity' : 'Stone';
  return (
    <View accessible role="timer" aria-label={label} style={[styles.row, style]}>
      {cells.map(([unit, text], index) => (
        <Fragment key={unit}>
          {index > 0 && (
            <View style={styles.divider}>
              <TextBody role="none" fontType={font} color={soft}>
                :
              </TextBody>
            </View>
          )}
          <View style={styles.cell}>
            <TextBody role="none" fontType={font} color={fontColor}>
              {text}
            </TextBody>
            {showUnits && (
              <>
                <LayoutSpacer size={gap} />
                <OKAText.Overline color={soft}>{unit.charAt(0)}</OKAText.Overline>
              </>
            )}
          </View>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Space.XS,
    flexGrow: 1,
    width: '100%',
  },
  cell: { alignItems: 'center', justifyContent: 'center' },
  divider: { alignSelf: 'flex-start' },
});
