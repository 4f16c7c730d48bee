import { URL_TOS } from '@/base/pages';
import type { ColorName } from '@/theme/Colors';
import { handleHref } from '@/ui/texts/handleHref';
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
