import { StyleSheet, View } from 'react-native';
import { ALL_INSTRUMENTS, formatInstrument, type Instrument } from '@/data/users/contract/instruments';
import { Space } from '@/theme/Space';
import { SelectInstrument } from './SelectInstrument';

/** The keys in the order of the names that are shown. */
const SORTED = [...ALL_INSTRUMENTS].sort((a, b) => formatInstrument(a).localeCompare(formatInstrument(b)));

interface Props {
  selected: Instrument | undefined;
  /** Pass the same function on every render, or every tile renders again. */
  onPress: (tag: Instrument) => void;
  isDark?: boolean;
}

export const SelectInstrumentGrid = ({ selected, onPress, isDark }: Props) => (
  <View role="radiogroup" aria-label="Instrument" style={styles.grid}>
    {SORTED.map((tag) => (
      <SelectInstrument key={tag} tag={tag} isSelected={tag === selected} onPress={onPress} isDark={isDark} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.XS },
});
