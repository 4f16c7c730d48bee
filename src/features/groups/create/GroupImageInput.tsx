import { StyleSheet, View } from 'react-native';
import { useGroupUpdate } from '@/data/groups/useGroupUpdate';
import { Lottie } from '@/platform/lottie/Lottie';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Width } from '@/theme/Width';
import { starCluster } from '@/ui/animations/starCluster';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { usePictureUpload } from '@/ui/pictures/usePictureUpload';

interface Props {
  /** A URL, "loading" during the upload of a new picture, or empty. */
  avatarUrl: string;
  onSelect: (avatarUrl: string) => void;
}

const SIZE = Width.ImageLL;
const SHAPE = { width: 1200, height: 630 };

export function GroupImageInput({ avatarUrl, onSelect }: Props) {
  const { onUploadAvatar } = useGroupUpdate();
  const { choosePicture } = usePictureUpload({
    picture: avatarUrl,
    setPicture: onSelect,
    shape: SHAPE,
    upload: onUploadAvatar,
  });
  return (
    <PlainPressable
      aria-label={avatarUrl ? 'Change the picture' : 'Add a picture'}
      onPress={choosePicture}
      style={styles.input}
    >
      <View style={styles.picture}>
        {avatarUrl === 'loading' ? (
          <View role="progressbar" aria-label="Loading">
            <Lottie source={starCluster} width={SIZE} height={SIZE} />
          </View>
        ) : avatarUrl ? (
          <OKA.Image cover asset={{ uri: avatarUrl }} width={SIZE} height={SIZE} />
        ) : (
          <OKA.Svg icon="ComposerImage" color="Gravity" />
        )}
      </View>
      <OKA.Svg
        xs
        circle
        icon={avatarUrl ? 'Pencil_XS' : 'Plus_XS'}
        color="Paper"
        backgroundColor="Carbon"
        style={styles.badge}
      />
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  input: { alignSelf: 'center' },
  picture: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Radius.L,
    backgroundColor: Colors.Paper,
  },
  badge: {
    position: 'absolute',
    right: -7,
    bottom: -7,
    borderWidth: 2,
    borderColor: Colors.White,
    borderRadius: Radius.Round,
  },
});
