import { type PropsWithChildren, useEffect, useState } from 'react';
import { getLaunchAddress } from '@/platform/links/getLaunchAddress';
import { load } from './load';

const KitScreen = load('KitScreen', () => import('@/ui/kit/KitScreen'));

/** In a development build, the address "/kit" shows the page of all components instead of the app. */
export function DevelopmentPages({ children }: PropsWithChildren) {
  const [isKit, setIsKit] = useState<boolean>();
  useEffect(() => {
    void getLaunchAddress().then((address) => setIsKit(/\/kit\/?$/.test(address ?? '')));
  }, []);
  if (isKit === undefined) return null;
  return isKit ? <KitScreen /> : children;
}
