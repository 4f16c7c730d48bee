import { goTo } from '@/base/navigation/navigate';
import { URL_BUGS, URL_FAQ } from '@/base/pages';
import { type PopoverButton, usePopoverScreen } from '@/ui/sheets/usePopoverScreen';
import { handleHref } from '@/ui/texts/handleHref';

const BUTTONS: PopoverButton[] = [
  { text: 'Report lost Studio', type: 'secondary', onPress: () => goTo('SettingsStreakRepair') },
  { text: 'Report a bug', type: 'secondary', onPress: () => handleHref(URL_BUGS) },
  { text: 'View FAQ', type: 'secondary', onPress: () => handleHref(URL_FAQ) },
];

export function useReportABugMenu() {
  const { openPopover } = usePopoverScreen({
    title: { children: 'How can we help?' },
    body: {
      children: "Tell us what's going on so we can set it right.",
      color: 'Pebble',
    },
    alignContent: 'left',
    buttons: BUTTONS,
  });
  return { handleReportABug: openPopover };
}
