/*
 * Gathers the kit's section components into one record under short keys. The record holds the
 * components themselves, not rendered elements, so whoever picks one still has to render it and
 * pass the props it needs, such as `isDark`.
 */
import { KitButtons } from './KitButtons';
import { KitChat } from './KitChat';
import { KitColors } from './KitColors';
import { KitControls } from './KitControls';
import { KitFields } from './KitFields';
import { KitForm } from './KitForm';
import { KitIcons } from './KitIcons';
import { KitLabels } from './KitLabels';
import { KitLists } from './KitLists';
import { KitManyRows } from './KitManyRows';
import { KitNotices } from './KitNotices';
import { KitPeople } from './KitPeople';
import { KitPictures } from './KitPictures';
import { KitProgress } from './KitProgress';
import { KitSheets } from './KitSheets';
import { KitSongs } from './KitSongs';
import { KitTexts } from './KitTexts';

/**
 * Order here is the order in which `Object.keys` and `Object.entries` give the sections. A key may
 * differ from its component's name, as `many` and `colours` do.
 */
export const KIT_SECTIONS = {
  texts: KitTexts,
  buttons: KitButtons,
  icons: KitIcons,
  pictures: KitPictures,
  labels: KitLabels,
  people: KitPeople,
  songs: KitSongs,
  lists: KitLists,
  many: KitManyRows,
  chat: KitChat,
  progress: KitProgress,
  fields: KitFields,
  form: KitForm,
  controls: KitControls,
  sheets: KitSheets,
  notices: KitNotices,
  colours: KitColors,
};
