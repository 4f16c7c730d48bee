import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { TabParams } from '@/app/base/navigation/RootParams';
import { BASE_SCREEN_OPTIONS } from './BASE_SCREEN_OPTIONS';
import { NotBuiltScreen } from './NotBuiltScreen';

const Tabs = createBottomTabNavigator<TabParams>();

export function LoggedInTabs() {
  return (
    <Tabs.Navigator screenOptions={BASE_SCREEN_OPTIONS}>
      <Tabs.Screen name="Dashboard" component={NotBuiltScreen} options={{ title: 'Me' }} />
      <Tabs.Screen name="Live" component={NotBuiltScreen} />
      <Tabs.Screen name="Activity" component={NotBuiltScreen} options={{ title: 'Community' }} />
      <Tabs.Screen name="Explore" component={NotBuiltScreen} options={{ title: 'Discover' }} />
    </Tabs.Navigator>
  );
}
