import { memo } from 'react';
import { DIM_HEIGHT } from '@/base/screen';
import { SceneSpecs } from '@/data/scenes/contract/SceneSpecs';
import { useMe } from '@/data/users/MeContext';
import { Space } from '@/theme/Space';
import { SceneWebView } from './SceneWebView';

interface Props {
  onPress?: () => void;
  sceneType?: keyof typeof SceneSpecs;
  loadingMessage?: string;
  /** As tall as the screen and transparent around the avatar, to be shown over a background. */
  withStars?: boolean;
  isHidden?: boolean;
}

export const StudioSceneMine = memo(function StudioSceneMine({
  onPress,
  sceneType = 'avatar',
  loadingMessage,
  withStars,
  isHidden,
}: Props) {
  const { me } = useMe();
  const { url, margin, backgroundColor } = SceneSpecs[sceneType];
  const { vectorAvatar, vectorRoom, avatarConfiguration, studioMedia } = me;
  return (
    <SceneWebView
      uri={url({ vectorAvatar, vectorRoom, avatarConfiguration, instrument: studioMedia[0], withStars })}
      label={sceneType === 'room' ? 'Your room' : 'Your avatar'}
      margin={Space[margin]}
      backgroundColor={withStars ? 'Transparent' : backgroundColor}
      width={withStars ? DIM_HEIGHT : undefined}
      onPress={onPress}
      loadingMessage={loadingMessage}
      isHidden={isHidden}
    />
  );
});
