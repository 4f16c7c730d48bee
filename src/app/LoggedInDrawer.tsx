import { createDrawerNavigator } from '@react-navigation/drawer';
import { useWindowDimensions } from 'react-native';
import type { DrawerParams } from '@/base/navigation/RootParams';
import { Radius } from '@/theme/Radius';
import { TitleIdContext } from '@/ui/texts/TitleIdContext';
import { BASE_SCREEN_OPTIONS } from './BASE_SCREEN_OPTIONS';
import { DrawerContent } from './DrawerContent';
import { LoggedInTabs } from './LoggedInTabs';

const Drawer = createDrawerNavigator<DrawerParams>();

/** The tabs, with a side drawer that only the menu button opens. */
export function LoggedInDrawer() {
  const { width } = useWindowDimensions();
  return (
    <Drawer.Navigator
      drawerContent={(props) => (
        // Otherwise, the menu's heading would name the page beside it.
        <TitleIdContext value={undefined}>
          <DrawerContent {...props} />
        </TitleIdContext>
      )}
      screenOptions={{
        ...BASE_SCREEN_OPTIONS,
        freezeOnBlur: false,
        drawerType: 'front',
        swipeEnabled: false,
        overlayColor: 'rgba(0,0,0,0.1)',
        drawerStyle: {
          width: width * 0.8,
          borderRadius: Radius.M,
          shadowColor: '#00000025',
          shadowOffset: { width: 3, height: 3 },
          shadowOpacity: 0.1,
          shadowRadius: 10,
          elevation: 10,
        },
      }}
    >
      <Drawer.Screen name="LoggedInTabs" component={LoggedInTabs} />
    </Drawer.Navigator>
  );
}
