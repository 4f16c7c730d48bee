import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Font } from '@/theme/Font';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import type { Country } from './Country';
import { CountryPicker } from './CountryPicker';

interface Props {
  country: Country;
  setCountry: (country: Country) => void;
}

export function CountryInput({ country, setCountry }: Props) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <PlainPressable
        aria-label={`Country: ${country.name}, +${country.callingCode}`}
        onPress={() => setOpen(true)}
        style={styles.button}
      >
        <OKA.Text.Body1 style={styles.code}>{`${country.flag} +${country.callingCode}`}</OKA.Text.Body1>
      </PlainPressable>
      <CountryPicker isOpen={isOpen} onClose={() => setOpen(false)} onChoose={setCountry} />
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    justifyContent: 'center',
    paddingHorizontal: Space.S,
    paddingVertical: Space.S,
    borderWidth: 1,
    borderColor: Colors.Paper,
    borderRadius: Radius.Default,
    backgroundColor: Colors.White,
  },
  /** As tall as the text in the field beside it. */
  code: { lineHeight: Font.Body2.Line },
});
