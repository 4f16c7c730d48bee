import { SheetAction } from '@/ui/sheets/SheetAction';
import { SheetBase } from '@/ui/sheets/SheetBase';
import { SheetButton } from '@/ui/sheets/SheetButton';
import { SheetEdit } from '@/ui/sheets/SheetEdit';
import { SheetForm } from '@/ui/sheets/SheetForm';
import { SheetInfo } from '@/ui/sheets/SheetInfo';
import { SheetMulti } from '@/ui/sheets/SheetMulti';

/** The search sheet isn't here: it belongs to the search feature. */
export const OKASheet = {
  Base: SheetBase,
  Action: SheetAction,
  Info: SheetInfo,
  Button: SheetButton,
  Multi: SheetMulti,
  Form: SheetForm,
  Edit: SheetEdit,
};
