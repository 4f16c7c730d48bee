import type { TextBodyProps } from '@/ui/texts/TextBody';

export interface PopoverButton {
  text: string;
  type?: 'primary' | 'secondary' | 'error';
  /** Runs in the screen that opened the dialog, after the dialog has closed. */
  onPress?: () => void;
}

export interface PopoverContent {
  title?: Pick<TextBodyProps, 'children' | 'fontType' | 'color'>;
  /** Text between two "**" is bold. */
  body?: Pick<TextBodyProps, 'color' | 'style'> & { children?: string };
  assetUrl?: string;
  assetSize?: { width: number; height: number };
  isDark?: boolean;
  alignContent?: 'center' | 'left';
  /** Only a button closes the dialog. */
  isDisableSwipe?: boolean;
}

export type PopoverParams = PopoverContent & {
  dialogKey: string;
  buttons: Omit<PopoverButton, 'onPress'>[];
};
