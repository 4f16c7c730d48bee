import type { InitialState } from '@react-navigation/native';
import { nestedParams } from '@/app/base/navigation/navigate';
import { noop } from '@/app/base/noop';
import { getLinkTarget } from '@/app/common/links/getLinkTarget';
import { peekLaunch, prepareLaunch } from '@/app/common/links/incomingLinks';
import { ROUTES } from './routes';

function getLaunchPage() {
  const target = getLinkTarget(peekLaunch() ?? '');
  return target && 'route' in target ? target : undefined;
}

/** Loads the code of the page that a link opened, while there is nobody yet to show it to. */
export async function prepareLaunchPage(): Promise<void> {
  await prepareLaunch();
  const page = getLaunchPage();
  await ROUTES.find(({ name }) => name === page?.route)
    ?.component.preload?.()
    .catch(noop);
}

/** That page above the tabs: what they read and draw comes after it. */
export function getLaunchState(): InitialState | undefined {
  const page = getLaunchPage();
  if (!page) return undefined;
  const { route, params } = page;
  return { index: 1, routes: [{ name: 'LoggedInDrawer' }, { name: route, params: nestedParams(params) }] };
}
