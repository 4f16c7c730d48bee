import { useState } from 'react';
import { View } from 'react-native';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Width } from '@/theme/Width';
import { LayoutLoading } from '@/ui/layout/LayoutLoading';
import { ImageListItem } from '@/ui/lists/ImageListItem';
import { AvatarGroup } from '@/ui/people/AvatarGroup';
import { ImageAvatar } from '@/ui/pictures/ImageAvatar';
import { ImageInstrument } from '@/ui/pictures/ImageInstrument';
import { ImageLabel } from '@/ui/pictures/ImageLabel';
import { ImageRound } from '@/ui/pictures/ImageRound';
import { usePictureUpload } from '@/ui/pictures/usePictureUpload';
import { OKAButton } from '../OKAButton';
import { type KitSectionProps, LONG_TEXT, Sample } from './Sample';

const picture = IMG_SYSTEM.Redacted;

export function KitPictures({ isDark }: KitSectionProps) {
  return (
    <>
      <Sample name="Avatars: here, square, none, loading, broken" row>
        <View>
          <ImageAvatar uri={picture} width={Width.ImageM} isActive isDark={isDark} />
        </View>
        <ImageAvatar uri={picture} width={Width.ImageM} square isDark={isDark} />
        <ImageAvatar width={Width.ImageM} isDark={isDark} />
        <ImageAvatar uri="loading" width={Width.ImageM} square isDark={isDark} />
        <ImageAvatar uri="/no-such-picture.png" width={Width.ImageM} isDark={isDark} />
      </Sample>
      <Sample name="Group of people">
        <AvatarGroup
          avatars={[picture, undefined, picture, picture]}
          label="4 listeners"
          isWhite={!isDark}
          isDark={isDark}
          center
        />
      </Sample>
      <Sample name="Round picture, instruments" row>
        <ImageRound asset={{ uri: picture }} width={Width.ImageM} />
        {['piano', 'violin', 'guitar'].map((tag) => (
          <ImageInstrument key={tag} tag={tag} width={Width.ImageM} />
        ))}
      </Sample>
      <Sample name="Chosen by the user, cropped and shrunk">
        <ChosenPicture isDark={isDark} />
      </Sample>
      <Sample isLight name="Labelled">
        <ImageLabel uri={picture} title="Evening strings" label={LONG_TEXT} row showIcon square />
      </Sample>
      <Sample isLight name="List rows: with and without a picture">
        <ImageListItem uri={picture} title="Evening strings" body="24 members" onPress={() => {}} />
        <ImageListItem title={LONG_TEXT} body={LONG_TEXT} showIcon />
      </Sample>
      <Sample name="Loading">
        <LayoutLoading />
      </Sample>
    </>
  );
}

const COVER = { width: 1200, height: 630 };

/** Simulates an upload: the picture stays on this device. */
const keep = async (uri: string, onUploaded: (address: string) => void) => {
  await new Promise((resolve) => setTimeout(resolve, 1000));
  onUploaded(uri);
};

function ChosenPicture({ isDark }: KitSectionProps) {
  const [picture, setPicture] = useState('');
  const { choosePicture, clearPicture } = usePictureUpload({
    picture,
    setPicture,
    shape: COVER,
    upload: keep,
  });
  return (
    <>
      {picture !== '' && <ImageAvatar uri={picture} width={Width.ImageXXL} square isDark={isDark} />}
      <OKAButton.Secondary isSmall isDark={isDark} onPress={picture ? clearPicture : choosePicture}>
        {picture ? 'Remove photo' : 'Choose photo'}
      </OKAButton.Secondary>
    </>
  );
}
