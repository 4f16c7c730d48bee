/*
 * Draws the square tile of a song card in layers: gradient, faded picture, then the type's icon on
 * top. The type picks the icon through `getSongTypeMeta` and decides whether there is a gradient.
 * An avatar and a private badge can sit on the lower right corner, outside the clipped tile.
 */
import { StyleSheet, View } from 'react-native';
import { WorkType } from '@/data/works/contract/WorkType';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { ImageAvatar } from '@/ui/pictures/ImageAvatar';
import { ImageBasic } from '@/ui/pictures/ImageBasic';
import { ImageSvg } from '@/ui/pictures/ImageSvg';
import { getSongTypeMeta } from './SONG_TYPE_META';
import { WorkGradient } from './WorkGradient';

export interface SongCardIconProps {
  /** A `WorkType`, or another index of `SONG_TYPE_META`. */
  songType: number;
  isDark?: boolean;
  isLarge?: boolean;
  imageUrl?: string;
  isPrivate?: boolean;
  isAvatar?: boolean;
  /**
   * Used only when `isAvatar` is set; the avatar is drawn even without a URL.
   */
  avatarUrl?: string;
}

export function SongCardIcon({
  songType,
  isDark = false,
  isLarge = false,
  imageUrl,
  isPrivate,
  isAvatar,
  avatarUrl,
}: SongCardIconProps) {
  const side = Space[isLarge ? 'XXXL' : 'XXL'];
  const pictureSide = isLarge ? Space.XXXL : 4 * Space.S;
  // Only pieces and techniques get the gradient. `JUST_JAMMING`, which is 2, lies above
  // `Technique` and keeps the plain background, so its icon turns 'Stone' on a light tile instead
  // of 'White'.
  const isWork = songType <= WorkType.Technique;
  // An unknown type such as 7 gets the music note of a piece, yet no gradient, because `isWork` is
  // false for it.
  const meta = getSongTypeMeta(songType);
  return (
    <View style={{ width: side, height: side }}>
      <View
        style={[
          styles.tile,
          {
            borderRadius: Radius[isLarge ? 'L' : 'Default'],
            backgroundColor: Colors[isDark ? 'CosmicHaze' : 'Paper'],
          },
        ]}
      >
        {isWork && (
          <WorkGradient
            songType={songType === WorkType.Technique ? 'technique' : 'piece'}
            brightnessLevel={isDark ? 1 : 2}
            width={side}
            height={side}
          />
        )}
        {imageUrl ? (
          <View style={styles.picture}>
            <ImageBasic asset={{ uri: imageUrl }} width={pictureSide} height={pictureSide} cover />
          </View>
        ) : null}
        <ImageSvg
          icon={isLarge ? meta.iconM : meta.icon}
          small={!isLarge}
          color={isDark || isWork ? 'White' : 'Stone'}
        />
      </View>
      {isAvatar && (
        <View style={styles.avatar}>
          <ImageAvatar uri={avatarUrl} width={Space.L} xs style={styles.ring} />
        </View>
      )}
      {isPrivate && (
        <View
          style={[
            styles.badge,
            {
              borderColor: Colors[isDark ? 'CosmicHaze' : 'White'],
              backgroundColor: Colors[isDark ? 'Galactic' : 'Paper'],
            },
          ]}
        >
          <ImageSvg icon="Wand_XS" xxs color={isDark ? 'Gravity' : 'Pebble'} />
        </View>
      )}
    </View>
  );
}

/**
 * The tile hides its overflow to clip the gradient and picture to the rounded corners. The avatar
 * and badge have negative offsets, so they must stay siblings of the tile; inside it, they would
 * be cut off. With both present, the badge lies over the avatar, as it is rendered later.
 */
const styles = StyleSheet.create({
  tile: { width: '100%', height: '100%', overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  picture: { ...StyleSheet.absoluteFill, opacity: 0.3, alignItems: 'center', justifyContent: 'center' },
  avatar: { position: 'absolute', right: -Space.XS, bottom: -Space.XS },
  ring: { borderWidth: 2, borderColor: Colors.White },
  badge: {
    position: 'absolute',
    right: -7,
    bottom: -7,
    borderWidth: 3,
    borderRadius: Radius.Round,
    padding: 2,
  },
});
