import { View } from 'react-native';

import { InputLine, type InputLineProps } from './InputLine';
import { OKASpacer } from './OKASpacer';
import { OKAText } from './OKAText';

interface TitleInputProps
  extends Pick<
    InputLineProps,
    'placeholder' | 'value' | 'onChangeText' | 'isDark' | 'numberOfLines' | 'maxChar'
  > {
  title: string;
}

/** A field under a heading. */
export const TitleInput = ({ title, ...input }: TitleInputProps) => (
  <View>
    <OKAText.H5 white={input.isDark}>{title}</OKAText.H5>
    <OKASpacer.M />
    <InputLine aria-label={title} blurOnSubmit {...input} />
  </View>
);
