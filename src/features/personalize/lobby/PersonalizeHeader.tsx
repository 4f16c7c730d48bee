import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMe } from '@/data/users/MeContext';
import { Colors } from '@/theme/Colors';
import { IMG_PERSONALIZE } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { ImageInstrument } from '@/ui/pictures/ImageInstrument';

const SIDE = Width.ImageS + Space.XS;

interface Props {
  onPressAvatar: () => void;
  onPressRoom: () => void;
  onPressInstrument: () => void;
}

export function PersonalizeHeader({ onPressAvatar, onPressRoom, onPressInstrument }: Props) {
  const [instrument = 'music'] = useMe().me.studioMedia;
  return (
    <View style={styles.row}>
      <Editor caption="Avatar" onPress={onPressAvatar}>
        <OKA.Image asset={{ uri: IMG_PERSONALIZE.CustomizeAvatarM }} width={SIDE} height={SIDE} />
      </Editor>
      <Editor caption="Room" onPress={onPressRoom}>
        <OKA.Image asset={{ uri: IMG_PERSONALIZE.CustomizeRoom }} width={SIDE} height={SIDE} />
      </Editor>
      <Editor caption="Instrument" onPress={onPressInstrument}>
        <ImageInstrument tag={instrument} width={SIDE} />
      </Editor>
    </View>
  );
}

const Editor = ({
  caption,
  onPress,
  children,
}: {
  caption: string;
  onPress: () => void;
  children: ReactNode;
}) => (
  <PlainPressable aria-label={caption} onPress={onPress} style={styles.editor}>
    <View style={styles.circle}>{children}</View>
    <OKA.Text.Overline color="Gravity">{caption}</OKA.Text.Overline>
  </PlainPressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: Space.L },
  editor: { alignItems: 'center', gap: Space.XXS },
  circle: { padding: Space.XS, overflow: 'hidden', borderRadius: 100, backgroundColor: Colors.Cosmic },
});
