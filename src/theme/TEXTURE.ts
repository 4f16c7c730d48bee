import { assetFolders } from './assetFolders';

const { illustrations, textures, webp } = assetFolders;

export const TEXTURE = {
  BLUE: `${webp}Piece_Dark.webp`,
  GREEN: `${webp}Technique_Dark.webp`,
  BLUE_LT: `${webp}Piece_Light.webp`,
  GREEN_LT: `${webp}Technique_Light.webp`,
  JAM_GRADIENT: `${illustrations}uxJamGradient.webp`,
  RECORD: `${webp}RecordGrain.webp`,
  UNKNOWN: `${webp}UnknownGrain.webp`,
  /** In these three, `n` is the index of a profile colour. */
  profileGradient: (n: number) => `${textures}grad-bkgd-${n}.webp`,
  selectedThemeBorder: (n: number) => `${textures}grad-border-${n}.webp`,
  themeSelectOption: (n: number) => `${textures}grad-circle-${n}.webp`,
  /** `texture` is the `Texture` of a button palette. */
  buttonBackground: (texture: string) => `${textures}paper${texture}.webp`,
} as const;
