import type { FontType } from '@/theme/Font';
import { TitleBody } from '@/ui/texts/TitleBody';
import { OKAText } from '../OKAText';
import { type KitSectionProps, LONG_TEXT, Sample } from './Sample';

const fontTypes = Object.keys(OKAText) as FontType[];

export function KitTexts({ isDark }: KitSectionProps) {
  return (
    <>
      {fontTypes.map((fontType) => {
        const Text = OKAText[fontType];
        return (
          <Sample key={fontType} name={fontType}>
            <Text white={isDark}>Playing together</Text>
          </Sample>
        );
      })}
      <Sample name="Long, in two lines">
        <OKAText.Body1 white={isDark} numberOfLines={2}>
          {LONG_TEXT}
        </OKAText.Body1>
      </Sample>
      <Sample name="Pressable, and disabled" row>
        <OKAText.Button3 white={isDark} onPress={() => {}}>
          Edit
        </OKAText.Button3>
        <OKAText.Button3 white={isDark} isDisabled onPress={() => {}}>
          Edit
        </OKAText.Button3>
      </Sample>
      {(['H1', 'H2', 'H5', 'Body1'] as const).map((size) => {
        const Pair = TitleBody[size];
        return (
          <Sample key={size} name={`Title and body ${size}`}>
            <Pair isDark={isDark} overline="Tonight" title="Open studio" body={LONG_TEXT} numberOfLines={2} />
          </Sample>
        );
      })}
    </>
  );
}
