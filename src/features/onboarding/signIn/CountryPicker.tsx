import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { shareOfHeight } from '@/base/screen';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { BaseSheet } from '@/ui/sheets/BaseSheet';
import type { Country } from './Country';
import { searchCountries } from './searchCountries';

interface Props {
  isOpen: boolean;
  onClose: () => void;
  onChoose: (country: Country) => void;
}

export function CountryPicker({ isOpen, onClose, onChoose }: Props) {
  const insets = useSafeAreaInsets();
  return (
    <BaseSheet visible={isOpen} onBack={onClose} isDisableBackdrop label="Country">
      <View style={{ height: shareOfHeight(1, -insets.top), flexShrink: 1, paddingTop: insets.top }}>
        <Countries
          onClose={onClose}
          onChoose={(country) => {
            onChoose(country);
            onClose();
          }}
        />
      </View>
    </BaseSheet>
  );
}

function Countries({ onClose, onChoose }: Omit<Props, 'isOpen'>) {
  const [text, setText] = useState('');
  return (
    <>
      <OKA.NavTop noScroll onPress={onClose} />
      <View style={styles.search}>
        <OKA.SearchInput value={text} onChangeText={setText} placeholder="Search country" hideLabelButton />
      </View>
      <OKA.List
        isEnded
        data={searchCountries(text)}
        keyExtractor={({ cca2, callingCode }) => cca2 + callingCode}
        renderItem={({ item }) => <CountryRow country={item} onPress={() => onChoose(item)} />}
        keyboardShouldPersistTaps="handled"
        emptyTitle="No country found"
        height="auto"
        style={styles.list}
      />
    </>
  );
}

const CountryRow = ({ country, onPress }: { country: Country; onPress: () => void }) => (
  <PlainPressable onPress={onPress} style={styles.row}>
    <OKA.Text.Body1>{country.flag}</OKA.Text.Body1>
    <View style={styles.name}>
      <OKA.Text.Body1 numberOfLines={1}>{country.name}</OKA.Text.Body1>
    </View>
    <OKA.Text.Body1 color="Pebble">{`+${country.callingCode}`}</OKA.Text.Body1>
  </PlainPressable>
);

const styles = StyleSheet.create({
  search: { padding: Space.M },
  list: { flex: 1 },
  row: { flexDirection: 'row', gap: Space.S, paddingHorizontal: Space.M, paddingVertical: Space.S },
  name: { flex: 1 },
});
