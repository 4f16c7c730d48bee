import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { closePage } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { URL_VOTE } from '@/base/pages';
import { DIM_WIDTH } from '@/base/screen';
import { toInstrument } from '@/data/users/contract/instruments';
import { useMe } from '@/data/users/MeContext';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { SelectInstrumentGrid } from '@/ui/fields/SelectInstrumentGrid';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { ImageInstrument } from '@/ui/pictures/ImageInstrument';
import { SheetBaseStickyHeader } from '@/ui/sheets/SheetBaseStickyHeader';
import { handleHref } from '@/ui/texts/handleHref';
import { saveMainInstrument } from './saveMainInstrument';

const PICTURE = DIM_WIDTH - 2 * Space.M;

/** Changes the user's main instrument. */
export function PersonalizeInstrument() {
  const { isDark } = useRoute<RouteProp<RootParams, 'PersonalizeInstrument'>>().params ?? {};
  const { me } = useMe();
  const queryClient = useQueryClient();
  const { onShowError, onShowToast } = useToasts();
  const { bottom } = useSafeAreaInsets();
  const main = toInstrument(me.studioMedia[0]);
  const [chosen, setChosen] = useState(main);

  const save = async () => {
    closePage();
    if ((await saveMainInstrument(queryClient, me, chosen)) === 'failed')
      onShowError('Unable to save your instrument');
    else if (!isDark) onShowToast('Instrument updated');
  };
  return (
    <OKA.Page backgroundColor={isDark ? 'DeepSpace' : 'White'}>
      <SheetBaseStickyHeader
        isDark={isDark}
        onCancel={closePage}
        buttonText="Save"
        isInactive={chosen === main}
        onPress={save}
      />
      <OKA.Scroll contentContainerStyle={[styles.content, { paddingBottom: bottom + Space.XL }]}>
        <ImageInstrument tag={chosen} width={PICTURE} />
        <OKA.Text.H2 white={isDark}>All Instruments</OKA.Text.H2>
        <SelectInstrumentGrid isDark={isDark} selected={chosen} onPress={setChosen} />
        <RequestBox isDark={isDark} link={URL_VOTE} body="Vote for the next instrument on Virel" />
      </OKA.Scroll>
    </OKA.Page>
  );
}

interface RequestBoxProps {
  link: string;
  body: string;
  isDark?: boolean;
}

const RequestBox = ({ link, body, isDark }: RequestBoxProps) => {
  const color = isDark ? 'Paper' : 'Carbon';
  return (
    <PlainPressable
      role="link"
      aria-label={body}
      disabled={!link}
      onPress={() => handleHref(link)}
      style={[styles.request, isDark && styles.darkRequest]}
    >
      <OKA.Svg small icon="HandWaving_S" color={color} />
      <OKA.Text.Body2 color={color} style={styles.requestText}>
        {body}
      </OKA.Text.Body2>
      <OKA.Svg small icon="ChevronRight_S" color={color} />
    </PlainPressable>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: Space.M, gap: Space.M },
  request: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.S,
    padding: Space.M,
    borderRadius: Radius.M,
    backgroundColor: Colors.Paper,
  },
  darkRequest: { backgroundColor: Colors.Cosmic },
  requestText: { flex: 1 },
});
