/*
 * Stacks an optional overline, a title and a body, centred across the full width. The overline
 * takes no space when it is undefined, so the title moves up.
 */
import { StyleSheet, View } from 'react-native';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

interface Props {
  overline?: string;
  title: string;
  body: string;
}

export const ResultText = ({ overline, title, body }: Props) => (
  <View style={styles.column}>
    {overline && <OKA.Text.Overline color="Clay">{overline}</OKA.Text.Overline>}
    <OKA.Text.H1 white center>
      {title}
    </OKA.Text.H1>
    <OKA.Text.Body1 center color="Clay">
      {body}
    </OKA.Text.Body1>
  </View>
);

const styles = StyleSheet.create({ column: { alignItems: 'center', alignSelf: 'stretch', gap: Space.XS } });
