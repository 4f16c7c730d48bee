/*
 * Draws a centred heading and a sentence with the given name in curly quotes.
 */
import { OKA } from '@/ui/OKA';

export const NotBuiltText = ({ name }: { name: string }) => (
  <>
    <OKA.Text.H3 center>Not built yet</OKA.Text.H3>
    <OKA.Space.S />
    <OKA.Text.Body1 center>{`“${name}” comes with a later version of Virel.`}</OKA.Text.Body1>
  </>
);
