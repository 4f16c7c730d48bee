import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useNavigationState } from '@react-navigation/native';
import { memo, type PropsWithChildren, Suspense } from 'react';
import type { TabParams } from '@/app/base/navigation/RootParams';
import { useListenOnboardComplete } from '@/studio/lobby/public/useListenOnboardComplete';
import { BASE_SCREEN_OPTIONS } from './BASE_SCREEN_OPTIONS';
import { load } from './load';
import { NotBuiltTab } from './NotBuiltTab';
import { TabBarAndDockedStudio } from './TabBarAndDockedStudio';

const StudiosAllScreen = load('StudiosAllScreen', () => import('@/studio/lobby/live/StudiosAllScreen'));
const Tabs = createBottomTabNavigator<TabParams>();

/** A tab that the user leaves starts afresh the next time; a page that covers the tabs changes nothing. */
function OpenTab({ routeKey, children }: PropsWithChildren<{ routeKey: string }>) {
  const isOpen = useNavigationState(({ routes, index }) => routes[index]?.key === routeKey);
  return isOpen ? <Suspense fallback={null}>{children}</Suspense> : null;
}

export const TabsNavigation = memo(function TabsNavigation() {
  // Read by the navigator when it is created, and never again.
  const initialTab = useListenOnboardComplete() ? 'Dashboard' : 'Live';
  return (
    <Tabs.Navigator
      initialRouteName={initialTab}
      screenOptions={{
        ...BASE_SCREEN_OPTIONS,
        lazy: true,
        sceneStyle: { backgroundColor: 'transparent' },
      }}
      screenLayout={({ route, children }) => <OpenTab routeKey={route.key}>{children}</OpenTab>}
      tabBar={({ state }) => <TabBarAndDockedStudio index={state.index} />}
    >
      <Tabs.Screen name="Dashboard" component={NotBuiltTab} />
      <Tabs.Screen name="Live" component={StudiosAllScreen} />
      <Tabs.Screen name="Activity" component={NotBuiltTab} />
      <Tabs.Screen name="Explore" component={NotBuiltTab} />
    </Tabs.Navigator>
  );
});
