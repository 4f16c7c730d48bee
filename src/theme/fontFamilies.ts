/** Names under which the font files are registered. Styles use only these. */
export const fontFamilies = {
  title: 'GoodSans-Bold',
  body: 'SofiaPro',
  bodyBold: 'SofiaPro-Bold',
} as const;

export type FontFamily = (typeof fontFamilies)[keyof typeof fontFamilies];
