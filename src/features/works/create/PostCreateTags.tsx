import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatInstrument, type Instrument } from '@/data/users/contract/instruments';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { FINGER } from '@/theme/touchSizes';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { SelectInstrumentGrid } from '@/ui/fields/SelectInstrumentGrid';
import { OKA } from '@/ui/OKA';
import { ImageInstrument } from '@/ui/pictures/ImageInstrument';

const POST_TAGS = [
  'Technique',
  'Inspiration',
  'Interpretation',
  'Trivia',
  'Composer style',
  'Recordings',
  'Resources',
  'General',
  'My experience',
  'Tricks & tips',
];

interface Props {
  isAnswer: boolean;
  tags: readonly string[];
  setTags: (tags: string[]) => void;
  instrument: Instrument;
  setInstrument: (instrument: Instrument) => void;
  onNext: () => void;
}

export function PostCreateTags({ isAnswer, tags, setTags, instrument, setInstrument, onNext }: Props) {
  const [isSheetOpen, setSheetOpen] = useState(false);
  return (
    <>
      <OKA.Text.H2>{isAnswer ? 'Share a response' : 'Share with the community'}</OKA.Text.H2>
      <OKA.Text.Body2 color="Stone">
        {isAnswer ? 'What type of response are you sharing?' : 'What type of post are you sharing?'}
      </OKA.Text.Body2>
      <View style={styles.tags}>
        {POST_TAGS.map((tag) => {
          const isChosen = tags.includes(tag);
          return (
            <OKA.PillIconLabel
              key={tag}
              role="checkbox"
              aria-checked={isChosen}
              label={tag}
              backgroundColor={isChosen ? 'Carbon' : 'Clay'}
              color={isChosen ? 'White' : 'Carbon'}
              onPress={() => setTags(isChosen ? tags.filter((other) => other !== tag) : [...tags, tag])}
            />
          );
        })}
      </View>
      {tags.length > 0 && (
        <View style={styles.foot}>
          <PlainPressable
            aria-label={`Instrument: ${formatInstrument(instrument)}`}
            onPress={() => setSheetOpen(true)}
            style={styles.instrument}
          >
            <ImageInstrument tag={instrument} width={Space.XL} />
          </PlainPressable>
          <OKA.Button.Primary isSmall onPress={onNext}>
            Next
          </OKA.Button.Primary>
        </View>
      )}
      <OKA.Sheet.Base
        height
        modalVisible={isSheetOpen}
        setModalVisible={setSheetOpen}
        title="For which instrument?"
        body="Select which instrument this is applicable to"
      >
        <OKA.Scroll>
          <SelectInstrumentGrid
            selected={instrument}
            onPress={(tag) => {
              setInstrument(tag);
              setSheetOpen(false);
            }}
          />
        </OKA.Scroll>
      </OKA.Sheet.Base>
    </>
  );
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Space.XS, rowGap: FINGER - 30 },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  instrument: { padding: Space.XS, borderRadius: Radius.Round, backgroundColor: Colors.Paper },
});
