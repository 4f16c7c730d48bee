import { StyleSheet, View } from 'react-native';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

interface Props {
  picture: string;
  title: string;
  body: string;
  buttonText: string;
  onPress: () => void;
}

/** The last step of a question, a post or an answer. */
export const WrittenSuccess = ({ picture, title, body, buttonText, onPress }: Props) => (
  <View style={styles.column}>
    <OKA.Image asset={{ uri: picture }} width={Width.ImageXXXL} height={Width.ImageXXXL} />
    <OKA.Text.H2 center>{title}</OKA.Text.H2>
    <OKA.Text.Body2 center color="Pebble">
      {body}
    </OKA.Text.Body2>
    <OKA.Button.Primary onPress={onPress}>{buttonText}</OKA.Button.Primary>
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: Space.M, paddingTop: Space.XL },
});
