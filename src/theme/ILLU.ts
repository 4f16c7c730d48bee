/*
 * Builds the illustration paths when the module loads; file names are appended to the folder as it
 * stands, without adding a slash.
 */
import { assetFolders } from './assetFolders';

const { illustrations } = assetFolders;

export const ILLU = {
  STUDIO: `${illustrations}illu_studio.webp`,
  WIP: `${illustrations}illu_wip.webp`,
  EVENT: `${illustrations}illu_event.webp`,
  EMPTY: `${illustrations}illu_empty.webp`,
  CELEBRATE: `${illustrations}illu_celebrate.webp`,
  CAL: `${illustrations}illu_cal.webp`,
} as const;
