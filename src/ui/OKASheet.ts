import { SheetAction } from './SheetAction';
import { SheetBase } from './SheetBase';
import { SheetButton } from './SheetButton';
import { SheetEdit } from './SheetEdit';
import { SheetForm } from './SheetForm';
import { SheetInfo } from './SheetInfo';
import { SheetMulti } from './SheetMulti';

/** The sheets; the search sheet belongs to the search itself. */
export const OKASheet = {
  Base: SheetBase,
  Action: SheetAction,
  Info: SheetInfo,
  Button: SheetButton,
  Multi: SheetMulti,
  Form: SheetForm,
  Edit: SheetEdit,
};
