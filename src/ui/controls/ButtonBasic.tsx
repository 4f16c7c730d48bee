import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Button, type ButtonType } from '@/theme/Button';
import { Colors } from '@/theme/Colors';
import type { FontType } from '@/theme/Font';
import { fontFamilies } from '@/theme/fontFamilies';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { ImageBasic } from '@/ui/pictures/ImageBasic';
import { PaperTexture } from '@/ui/pictures/PaperTexture';
import { TextBody } from '@/ui/texts/TextBody';
import { PlainPressable, type PlainPressableProps } from './PlainPressable';

export type ButtonBasicProps = Pick<PlainPressableProps, 'aria-label' | 'onPress'> & {
  buttonType: ButtonType;
  children?: ReactNode;
  isInactive?: boolean;
  disabled?: boolean;
  isSmall?: boolean;
  isTiny?: boolean;
  isError?: boolean;
  icon?: ReactNode;
  /** Address of a small picture at the left edge. */
  uri?: string;
  /** Pins the button near the bottom of its parent, unless it is disabled. */
  isFixed?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

const sizes = {
  regular: { width: '100%', minWidth: 150, paddingH: Space.L, paddingV: 13, font: 'Button1' },
  small: {
    width: undefined,
    minWidth: Width.ButtonSmall,
    paddingH: Space.M,
    paddingV: 9,
    font: 'Button3',
  },
  tiny: { width: undefined, minWidth: 60, paddingH: Space.S, paddingV: 6, font: 'Desc3' },
} as const satisfies Record<string, { font: FontType } & Record<string, unknown>>;

export function ButtonBasic({
  buttonType,
  children,
  onPress,
  isInactive,
  disabled,
  isSmall,
  isTiny,
  isError,
  icon,
  uri,
  isFixed,
  buttonStyle,
  textStyle,
  'aria-label': label,
}: ButtonBasicProps) {
  const palette = Button[buttonType];
  const size = sizes[isSmall ? 'small' : isTiny ? 'tiny' : 'regular'];
  const errorColor = Colors[buttonType.endsWith('Dark') ? 'Rose' : 'Ruby'];
  const isOff = Boolean(isInactive || disabled);
  const pill: ViewStyle = {
    backgroundColor: palette.Background,
    borderColor: isError ? errorColor : palette.Border,
    borderRadius: Radius.Round,
    borderWidth: 2,
    width: size.width,
    minWidth: size.minWidth,
    alignSelf: 'baseline',
    paddingHorizontal: size.paddingH,
    paddingVertical: size.paddingV,
  };
  const fixed: ViewStyle = {
    position: 'relative',
    top: 0,
    left: 0,
    opacity: isOff ? 0.4 : 1,
  };

  const button = (
    <PlainPressable aria-label={label} onPress={onPress} disabled={isOff} style={[pill, buttonStyle, fixed]}>
      {!buttonType.startsWith('Tertiary') && <PaperTexture name={palette.Texture} />}
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center' }}>
        {uri && (
          <ImageBasic
            asset={{ uri }}
            width={Space.L}
            height={Space.L}
            containerStyle={{ position: 'absolute', left: 0, top: -Space.XXS / 2 }}
          />
        )}
        <View
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            justifyContent: 'center',
            gap: Space.S,
            width: size.width,
            flexShrink: 1,
          }}
        >
          {icon}
          <TextBody
            fontType={size.font}
            center
            shrink
            noLineHeight
            // Several tiny buttons share a row.
            maxFontSizeMultiplier={isTiny ? 1.5 : undefined}
            style={[
              {
                fontFamily: fontFamilies.title,
                color: isError ? errorColor : palette.Text,
                paddingBottom: 1,
              },
              textStyle,
            ]}
          >
            {children}
          </TextBody>
        </View>
      </View>
    </PlainPressable>
  );

  if (!isFixed || disabled) return button;
  return (
    <LayoutBox full style={{ position: 'absolute', bottom: Space.M }}>
      {button}
    </LayoutBox>
  );
}
