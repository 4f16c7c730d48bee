import { View } from 'react-native';
import type { InputLineProps } from '@/ui/fields/InputLine';
import { OKA } from '@/ui/OKA';

export const SignInField = ({ label, ...input }: InputLineProps & { label: string }) => (
  <View>
    <OKA.Text.H5>{label}</OKA.Text.H5>
    <OKA.Space.XS />
    <OKA.Textfield aria-label={label} {...input} />
    <OKA.Space.M />
  </View>
);

export const EmailField = (input: Omit<InputLineProps, 'label'>) => (
  <SignInField label="Email" type="email" placeholder="clara@example.com" {...input} />
);
