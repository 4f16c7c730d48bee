import type { IconName } from '@/theme/icons/ICON_SVG';
import { TEXTURE } from '@/theme/pictures';

interface SongTypeMeta {
  type: string;
  texture: string;
  textureLt: string;
  icon: IconName;
  iconM: IconName;
}

const piece: SongTypeMeta = {
  type: 'song',
  texture: TEXTURE.BLUE,
  textureLt: TEXTURE.BLUE_LT,
  icon: 'MusicNote_S',
  iconM: 'MusicNote',
};

/** Indexed by song type: piece, technique, and the display-only "just jamming" and "add". */
export const SONG_TYPE_META: readonly [SongTypeMeta, SongTypeMeta, SongTypeMeta, SongTypeMeta] = [
  piece,
  {
    type: 'technique',
    texture: TEXTURE.GREEN,
    textureLt: TEXTURE.GREEN_LT,
    icon: 'Wrench',
    iconM: 'Wrench_M',
  },
  {
    type: 'jamming',
    texture: TEXTURE.BLUE,
    textureLt: TEXTURE.GREEN_LT,
    icon: 'Sparkle_S',
    iconM: 'Sparkle',
  },
  { type: 'add', texture: TEXTURE.BLUE, textureLt: TEXTURE.BLUE_LT, icon: 'Plus_S', iconM: 'Plus' },
];

/** Unknown types look like a piece. */
export const getSongTypeMeta = (songType: number): SongTypeMeta => SONG_TYPE_META[songType] ?? piece;

/** The song type while a player has chosen nothing to play; no work has it. */
export const JUST_JAMMING = 2;
