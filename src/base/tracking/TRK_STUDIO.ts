/**
 * Names the analytics events of the studio, where the parts of avatar editing follow a slash.
 */
export const TRK_STUDIO = Object.freeze({
  Summary: 'Studio summary',
  Short: 'Studio too short',
  Lobby: 'Studio lobby',
  EditAvatar: 'Avatar editing',
  EditBody: 'Avatar editing / Body',
  EditHair: 'Avatar editing / Hairstyle',
  EditOutfit: 'Avatar editing / Outfit',
  EditAccessories: 'Avatar editing / Accessories',
} as const);
