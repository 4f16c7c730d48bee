import type { InputLineProps } from '@/ui/fields/InputLine';
import { SignInField } from './SignInField';

export const EmailField = (input: Omit<InputLineProps, 'label'>) => (
  <SignInField label="Email" type="email" placeholder="clara@example.com" {...input} />
);
