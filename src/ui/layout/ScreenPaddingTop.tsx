import { LayoutSpacer } from './LayoutSpacer';

/** Top gap of a screen without a top bar. */
export function ScreenPaddingTop() {
  return <LayoutSpacer size="XXXXXL" />;
}
