/*
 * Sets up the four main tabs on top of the custom TabNavigator and picks the one that opens first.
 * TabNavigator renders the hidden tabs too, so a tab's module can be imported before the user
 * opens it.
 */
import { createNavigatorFactory } from '@react-navigation/native';
import { type ComponentType, memo, type PropsWithChildren } from 'react';
import type { TabName } from '@/app/base/navigation/RootParams';
import { useListenOnboardComplete } from '@/studio/lobby/public/useListenOnboardComplete';
import { load } from './load';
import { TabNavigator } from './TabNavigator';

/**
 * Narrows the factory's result, so that a misspelt tab name does not compile.
 */
interface TabSet {
  Navigator: ComponentType<PropsWithChildren<{ initialRouteName: TabName }>>;
  Screen: ComponentType<{ name: TabName; component: ComponentType }>;
}

const Tabs: TabSet = createNavigatorFactory(TabNavigator)();
const ActivityScreen = load('ActivityScreen', () => import('@/profiles/community/ActivityScreen'));
const DashboardScreen = load('DashboardScreen', () => import('@/progress/dashboard/DashboardScreen'));
const ExploreScreen = load('ExploreScreen', () => import('@/profiles/explore/ExploreScreen'));
const StudiosAllScreen = load('StudiosAllScreen', () => import('@/studio/lobby/live/StudiosAllScreen'));

/**
 * Takes no props, so memo keeps a parent's render from reaching the tabs; only the hook inside can
 * redraw them.
 */
export const TabsNavigation = memo(function TabsNavigation() {
  // Read by the navigator when it is created, and never again.
  const initialTab = useListenOnboardComplete() ? 'Dashboard' : 'Live';
  // The order of the screens is the order of the indexes given to the tab bar: Dashboard is 0 and
  // Explore is 3.
  return (
    <Tabs.Navigator initialRouteName={initialTab}>
      <Tabs.Screen name="Dashboard" component={DashboardScreen} />
      <Tabs.Screen name="Live" component={StudiosAllScreen} />
      <Tabs.Screen name="Activity" component={ActivityScreen} />
      <Tabs.Screen name="Explore" component={ExploreScreen} />
    </Tabs.Navigator>
  );
});
