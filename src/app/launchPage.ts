import type { InitialState } from '@react-navigation/native';
import { nestedParams } from '@/base/navigation/navigate';
import { noop } from '@/base/noop';
import { getLinkTarget } from '@/common/links/getLinkTarget';
import { peekLaunch, prepareLaunch } from '@/common/links/incomingLinks';
import { ROUTES } from './routes';

function getLaunchPage() {
  const target = getLinkTarget(peekLaunch() ?? '');
  return target && 'route' in target ? target : undefined;
}

/** Preloads the page to which the launch link leads, while the user's record is still loading. */
export async function prepareLaunchPage(): Promise<void> {
  await prepareLaunch();
  const page = getLaunchPage();
  await ROUTES.find(({ name }) => name === page?.route)
    ?.component.preload?.()
    .catch(noop);
}

/** Opens the linked page above the tabs, so that it loads and renders before them. */
export function getLaunchState(): InitialState | undefined {
  const page = getLaunchPage();
  if (!page) return undefined;
  const { route, params } = page;
  return { index: 1, routes: [{ name: 'LoggedInDrawer' }, { name: route, params: nestedParams(params) }] };
}
