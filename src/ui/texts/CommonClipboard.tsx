/*
 * Shows a text in a box that copies it when pressed. The success toast is passed as a callback,
 * since `onCopyToClipboard` runs it after the copy has worked and shows its own error toast
 * otherwise.
 */
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { useToasts } from '@/ui/notices/useToasts';
import { OKAText } from '@/ui/OKAText';
import { onCopyToClipboard } from './onCopyToClipboard';

/** Framed text, such as an invitation code, that a press copies. */
export function CommonClipboard({ body }: { body: string }) {
  const { onShowToast } = useToasts();
  return (
    <LayoutBox
      full
      center
      borderColor="Carbon"
      backgroundColor="Paper"
      borderRadius="Default"
      aria-label={`Copy ${body}`}
      onPress={() => onCopyToClipboard(body, () => onShowToast('Copied to clipboard'))}
    >
      <OKAText.H4 center shrink>
        {body}
      </OKAText.H4>
    </LayoutBox>
  );
}
