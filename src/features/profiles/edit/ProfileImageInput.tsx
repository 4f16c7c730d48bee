import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUserUpdate } from '@/data/users/ownWrites';
import { Lottie } from '@/platform/lottie/Lottie';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Width } from '@/theme/Width';
import { starCluster } from '@/ui/animations/starCluster';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { usePictureUpload } from '@/ui/pictures/usePictureUpload';

interface Props {
  /** A URL, "loading" while a new photo is uploading, or empty. */
  avatarUrl: string;
  onSelect: (avatarUrl: string) => void;
}

const SIZE = Width.ImageXL;
const SHAPE = { width: 200, height: 200 };

export function ProfileImageInput({ avatarUrl, onSelect }: Props) {
  const [isOpen, setOpen] = useState(false);
  const hasImage = avatarUrl !== '';
  return (
    <View style={styles.photo}>
      <PlainPressable aria-label={hasImage ? 'Edit photo' : 'Add photo'} onPress={() => setOpen(true)}>
        {avatarUrl === 'loading' ? (
          <View role="progressbar" aria-label="Loading" style={styles.loading}>
            <Lottie source={starCluster} width={SIZE} height={SIZE} />
          </View>
        ) : (
          <OKA.Avatar uri={avatarUrl} width={SIZE} />
        )}
        <OKA.Svg xs circle icon="Pencil_S" backgroundColor="Paper" style={styles.pencil} />
      </PlainPressable>
      <PhotoEditSheet
        picture={avatarUrl}
        onSelectImage={onSelect}
        modalVisible={isOpen}
        setModalVisible={setOpen}
      />
    </View>
  );
}

interface PhotoEditSheetProps {
  picture: string;
  onSelectImage: (picture: string) => void;
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
}

function PhotoEditSheet({ picture, onSelectImage, modalVisible, setModalVisible }: PhotoEditSheetProps) {
  const { onUploadAvatar } = useUserUpdate();
  const { onShowError } = useToasts();
  const { choosePicture, clearPicture } = usePictureUpload({
    picture,
    shape: SHAPE,
    upload: onUploadAvatar,
    setPicture: (next) => {
      onSelectImage(next);
      setModalVisible(false);
    },
  });
  const upload = async () => {
    if ((await choosePicture()) === 'cancelled') onShowError('Please try again');
  };
  return (
    <OKA.Sheet.Action
      title={picture ? 'Edit photo' : 'Add photo'}
      modalVisible={modalVisible}
      setModalVisible={setModalVisible}
      actionItems={[
        { icon: 'Image', label: 'Upload from library', onPress: upload },
        { icon: 'XWithCircle', label: 'Remove photo', isHide: !picture, onPress: clearPicture },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  photo: { alignSelf: 'flex-start' },
  loading: { borderRadius: Radius.Round, overflow: 'hidden', backgroundColor: Colors.Paper },
  pencil: { position: 'absolute', right: 0, bottom: 0 },
});
