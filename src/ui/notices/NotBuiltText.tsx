import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';

export const NotBuiltText = ({ name }: { name: string }) => (
  <>
    <OKAText.H3 center>Not built yet</OKAText.H3>
    <OKASpacer.S />
    <OKAText.Body1 center>{`“${name}” comes with a later version of\u00a0Virel.`}</OKAText.Body1>
  </>
);
