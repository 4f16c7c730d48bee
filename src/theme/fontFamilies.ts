/** The names under which the font files are registered; styles use these names only. */
export const fontFamilies = {
  title: 'GoodSans-Bold',
  body: 'SofiaPro',
  bodyBold: 'SofiaPro-Bold',
} as const;

export type FontFamily = (typeof fontFamilies)[keyof typeof fontFamilies];
