/*
 * Renders the button variants in their sizes and states, followed by single cases: an error
 * button, an icon, an overlong label and a sticky pair. No state is kept and presses run `noop`,
 * so what shows depends on `isDark` alone.
 */
import { View } from 'react-native';

import { noop } from '@/base/noop';

import { ButtonSticky } from '@/ui/controls/ButtonSticky';
import { ImageSvg } from '@/ui/pictures/ImageSvg';
import { OKAButton } from '../OKAButton';
import { type KitSectionProps, LONG_TEXT, Sample } from './Sample';

/**
 * The icon's colour is picked here, apart from the button's own `isDark`: Carbon when dark, White
 * otherwise. A change to the primary button's colours has to be matched there.
 */
export function KitButtons({ isDark }: KitSectionProps) {
  return (
    <>
      {(['Primary', 'Secondary', 'Tertiary'] as const).map((variant) => {
        // JSX takes a lowercase tag for a built-in element, so the looked-up component needs a
        // capitalised name.
        const Button = OKAButton[variant];
        // Shared by the four buttons of a variant, which then differ only in their size or
        // inactive flag.
        const button = { isDark, onPress: noop };
        return (
          <View key={variant}>
            <Sample name={variant}>
              <Button {...button}>Open studio</Button>
            </Sample>
            <Sample name={`${variant}, small and tiny`} row>
              <Button {...button} isSmall>
                Join
              </Button>
              <Button {...button} isTiny>
                Join
              </Button>
            </Sample>
            <Sample name={`${variant}, inactive`}>
              <Button {...button} isInactive>
                Open studio
              </Button>
            </Sample>
          </View>
        );
      })}
      <Sample name="For what can't be undone">
        <OKAButton.Secondary isDark={isDark} isError onPress={noop}>
          End studio
        </OKAButton.Secondary>
      </Sample>
      <Sample name="With an icon">
        <OKAButton.Primary
          isDark={isDark}
          icon={<ImageSvg icon="MusicNote_S" small color={isDark ? 'Carbon' : 'White'} />}
          onPress={noop}
        >
          Practise
        </OKAButton.Primary>
      </Sample>
      <Sample name="Long label">
        <OKAButton.Primary isDark={isDark} onPress={noop}>
          {LONG_TEXT}
        </OKAButton.Primary>
      </Sample>
      <Sample name="Sticky">
        <View style={{ height: 240 }}>
          <ButtonSticky
            isDark={isDark}
            buttonText="Continue"
            onPress={noop}
            buttonTextSecondary="Later"
            onPressSecondary={noop}
            footer="You can change this at any time"
          />
        </View>
      </Sample>
    </>
  );
}
