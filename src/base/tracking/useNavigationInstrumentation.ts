import { focusManager } from '@tanstack/react-query';
import { useRef } from 'react';
import { isHomeInFront } from '@/base/navigation/navigate';
import { navigationRef } from '@/base/navigation/navigationRef';
import { services } from '@/base/services';
import { track } from './track';

const currentName = () => navigationRef.getCurrentRoute()?.name;

/** For one navigation container: tracks each newly shown route, and refetches its stale data. */
export function useNavigationInstrumentation() {
  const shown = useRef<string>(undefined);
  return {
    handleNavContainerReady() {
      shown.current = currentName();
      // A link has opened the app directly at its page.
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
