import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type ParamListBase,
  type TabNavigationState,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { type ComponentType, memo, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TabName } from '@/base/navigation/RootParams';
import { useListenOnboardComplete } from '@/features/studio/lobby/public/useListenOnboardComplete';
import { load } from './load';
import { PageBoundary } from './PageBoundary';
import { TabBarAndDockedStudio } from './TabBarAndDockedStudio';

interface TabSet {
  Navigator: ComponentType<PropsWithChildren<{ initialRouteName: TabName }>>;
  Screen: ComponentType<{ name: TabName; component: ComponentType }>;
}

const Tabs: TabSet = createNavigatorFactory(TabNavigator)();

// These two load together, because a studio's results lead to them, and an update may have removed their code by then.
const importDashboard = () => import('@/features/progress/dashboard/DashboardScreen');
const importLive = () => import('@/features/studio/lobby/live/StudiosAllScreen');

const ActivityScreen = load('ActivityScreen', () => import('@/features/community/feed/ActivityScreen'));
const DashboardScreen = load('DashboardScreen', importDashboard, importLive);
const ExploreScreen = load('ExploreScreen', () => import('@/features/community/discover/ExploreScreen'));
const StudiosAllScreen = load(
  'StudiosAllScreen',
  importLive,
  importDashboard,
  () => import('./studioScreens'),
);

export const TabsNavigation = memo(function TabsNavigation() {
  // The navigator only reads this when it mounts.
  const initialTab = useListenOnboardComplete() ? 'Dashboard' : 'Live';
  return (
    <Tabs.Navigator initialRouteName={initialTab}>
      <Tabs.Screen name="Dashboard" component={DashboardScreen} />
      <Tabs.Screen name="Live" component={StudiosAllScreen} />
      <Tabs.Screen name="Activity" component={ActivityScreen} />
      <Tabs.Screen name="Explore" component={ExploreScreen} />
    </Tabs.Navigator>
  );
});

type TabNavigatorProps = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  TabNavigationState<ParamListBase>,
  object,
  Record<never, never>,
  unknown
>;

/** Mounts only the open tab. A tab loses its state when the user leaves it. */
function TabNavigator(props: TabNavigatorProps) {
  const { state, descriptors, render } = useNavigationBuilder(TabRouter, props);
  const open = state.routes[state.index];
  return render(
    <View style={styles.full}>
      <TabBarAndDockedStudio index={state.index}>
        <View key={open?.key} style={styles.full}>
          <PageBoundary>{open && descriptors[open.key]?.render()}</PageBoundary>
        </View>
      </TabBarAndDockedStudio>
    </View>,
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
