import { DIM_WIDTH } from '@/base/screen';
import { useAppState } from '@/common/useAppState';
import { SceneSpecs } from '@/data/scenes/contract/SceneSpecs';
import type { AvatarConfiguration, VectorAvatar } from '@/data/scenes/contract/vectors';
import { SceneWebView } from './SceneWebView';

interface Props {
  vectorAvatar: VectorAvatar;
  avatarConfiguration?: AvatarConfiguration;
  width?: number;
  /** Keeps showing the previous scene until the next one has loaded. */
  isSteady?: boolean;
}

/** An avatar without its room, as the editor previews it. */
export function StudioScenePerson({ vectorAvatar, avatarConfiguration, width = DIM_WIDTH, isSteady }: Props) {
  const { isAppActive } = useAppState();
  return (
    <SceneWebView
      uri={SceneSpecs.person.url({ vectorAvatar, avatarConfiguration })}
      label="Avatar"
      margin={0}
      width={width}
      backgroundColor="DeepSpace"
      isHidden={!isAppActive}
      isSteady={isSteady}
    />
  );
}
