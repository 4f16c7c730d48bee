import { View } from 'react-native';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';
import { InputLine, type InputLineProps } from './InputLine';

interface TitleInputProps
  extends Pick<
    InputLineProps,
    'placeholder' | 'value' | 'onChangeText' | 'isDark' | 'numberOfLines' | 'maxChar'
  > {
  title: string;
}

export const TitleInput = ({ title, ...input }: TitleInputProps) => (
  <View>
    <OKAText.H5 white={input.isDark}>{title}</OKAText.H5>
    <OKASpacer.M />
    <InputLine aria-label={title} blurOnSubmit {...input} />
  </View>
);
