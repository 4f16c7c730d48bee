import { focusManager } from '@tanstack/react-query';
import { useRef } from 'react';
import { isHomeInFront } from '@/base/navigation/navigate';
import { navigationRef } from '@/base/navigation/navigationRef';
import { services } from '@/base/services';
import { track } from './track';

const currentName = () => navigationRef.getCurrentRoute()?.name;

/** For one navigation container: counts each newly shown route, and refreshes what it shows. */
export function useNavigationInstrumentation() {
  const shown = useRef<string>(undefined);
  return {
    handleNavContainerReady() {
      shown.current = currentName();
      // The app was opened by a link, right at its page.
      if (shown.current && !isHomeInFront()) track(shown.current);
    },
    handleStateChange() {
      const from = shown.current;
      const to = currentName();
      if (!to || to === from) return;
      shown.current = to;
      track(to);
      focusManager.onFocus();
      services().errors.addBreadcrumb('navigation', `${from} > ${to}`);
    },
  };
}
