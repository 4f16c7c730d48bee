import type { ComponentType } from 'react';
import { createPageStack } from '@/base/navigation/createPageStack';
import { BASE_SCREEN_OPTIONS } from './BASE_SCREEN_OPTIONS';
import { inPageBoundary } from './PageBoundary';

const Stack = createPageStack<Record<string, object | undefined>>();

/** A route's own pages by name. The first one opens by default. */
export type Pages<Params, Given = object> = Readonly<Record<keyof Params & string, ComponentType<Given>>>;

interface Props<Given> {
  pages: Pages<Record<string, unknown>, Given>;
  /** Props of every page. */
  given?: Given;
}

/** A stack of pages within one route. `goTo` opens them, and moves between them. */
export const InnerStack = <Given extends object>({ pages, given }: Props<Given>) => (
  <Stack.Navigator
    screenOptions={{ ...BASE_SCREEN_OPTIONS, animation: 'slide_from_right' }}
    screenLayout={inPageBoundary}
  >
    {Object.entries(pages).map(([name, Page]) => (
      <Stack.Screen key={name} name={name}>
        {() => <Page {...(given as Given)} />}
      </Stack.Screen>
    ))}
  </Stack.Navigator>
);
