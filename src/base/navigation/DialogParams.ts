import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { ColorName } from '@/theme/Colors';
import type { FontType } from '@/theme/Font';
import type { IconName } from '@/theme/icons/ICON_SVG';

/** Dialogs get plain data only. Their opener receives the answer by `dialogKey`. */
interface AnyDialogParams {
  dialogKey: string;
  isDark?: boolean;
  /** Only a button closes the dialog. */
  isDisableSwipe?: boolean;
}

export interface PopoverParams extends AnyDialogParams {
  title?: { children?: ReactNode; fontType?: FontType; color?: ColorName };
  /** Text between two "**" is bold. */
  body?: { children?: string; color?: ColorName; style?: StyleProp<TextStyle> };
  assetUrl?: string;
  assetSize?: { width: number; height: number };
  alignContent?: 'center' | 'left';
  buttons: { text: string; type?: 'primary' | 'secondary' | 'error' }[];
}

export interface ActionMenuParams extends AnyDialogParams {
  buttons: { text: string; icon: IconName }[];
}

export type DialogParams = PopoverParams | ActionMenuParams;
