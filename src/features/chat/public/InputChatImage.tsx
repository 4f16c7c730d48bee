import { StyleSheet, View } from 'react-native';
import { usePostUpdate } from '@/data/writes/uploadPicture';
import { Lottie } from '@/platform/lottie/Lottie';
import { type ColorName, Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { starCluster } from '@/ui/animations/starCluster';
import { OKA } from '@/ui/OKA';
import { usePictureUpload } from '@/ui/pictures/usePictureUpload';

/** The picture of a draft: a URL, "loading" during the upload, or empty. */
export function useChatPicture(picture: string, setPicture: (picture: string) => void) {
  const { onUploadImage } = usePostUpdate();
  return usePictureUpload({ picture, setPicture, shape: { width: 600 }, upload: onUploadImage });
}

export const InputChatImage = ({ disabled, onPress }: { disabled?: boolean; onPress: () => unknown }) => (
  <OKA.Svg
    icon="ComposerImage"
    color={disabled ? 'Gravity' : 'Carbon'}
    aria-label="Add picture"
    disabled={disabled}
    onPress={onPress}
  />
);

interface PhotoProps {
  pictureUrl: string;
  onClear: () => void;
  width?: number;
  height?: number;
  /** Background of the button that removes the picture. */
  backgroundColor?: ColorName;
}

export const ChatInputPhoto = ({
  pictureUrl,
  onClear,
  width = Space.XXXXL,
  height = width,
  backgroundColor = 'Paper',
}: PhotoProps) => (
  <View style={{ width, height }}>
    {pictureUrl === 'loading' ? (
      <View style={[styles.loading, { width, height }]}>
        <Lottie source={starCluster} width={width} height={height} />
      </View>
    ) : (
      <OKA.Image cover asset={{ uri: pictureUrl }} width={width} height={height} borderRadius={Radius.S} />
    )}
    <OKA.Svg
      small
      circle
      icon="XWithCircleFilled_S"
      backgroundColor={backgroundColor}
      aria-label="Remove picture"
      onPress={onClear}
      style={styles.clear}
    />
  </View>
);

const styles = StyleSheet.create({
  loading: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Radius.S,
    backgroundColor: Colors.Paper,
  },
  clear: { position: 'absolute', top: -Space.XS, right: -Space.XS, padding: 0 },
});
