/*
 * Fits the terms sentence into an underlined row that opens the terms page when pressed; the
 * caller chooses only the colour.
 */
import { URL_TOS } from '@/app/base/pages';
import { handleHref } from '@/ui/texts/handleHref';
import type { ColorName } from '@/ui/theme/Colors';
import { TextUnderlineRow } from './TextUnderlineRow';

export const TermsLine = ({ color }: { color: ColorName }) => (
  <TextUnderlineRow
    body="By continuing you also agree to our"
    underlined="Terms."
    fontType="Desc2"
    color={color}
    onPress={() => handleHref(URL_TOS)}
  />
);
