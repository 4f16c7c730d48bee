import { NavigationContainer } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { createPageStack } from '@/base/navigation/createPageStack';

import { navigationRef } from '@/base/navigation/navigationRef';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { SortControl } from '@/ui/controls/SortControl';
import { OverlayHost } from '@/ui/sheets/OverlayHost';
import { PopoverScreen } from '@/ui/sheets/PopoverScreen';
import { KIT_SECTIONS } from './KIT_SECTIONS';

type SectionName = keyof typeof KIT_SECTIONS;

/** These fill the page and scroll by themselves. */
const WHOLE_PAGES: readonly SectionName[] = ['chat', 'form'];

const Stack = createPageStack();

/** A catalogue of every component in all its variants, for developers of the app. */
export const KitScreen = () => (
  <NavigationContainer ref={navigationRef}>
    <OverlayHost>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="LoggedInDrawer" component={KitPage} />
        <Stack.Screen
          name="Popover"
          component={PopoverScreen}
          options={{ presentation: 'transparentModal', animation: 'none' }}
        />
      </Stack.Navigator>
    </OverlayHost>
  </NavigationContainer>
);

function KitPage() {
  const insets = useSafeAreaInsets();
  const [name, setName] = useState<SectionName>('texts');
  const [surface, setSurface] = useState('light');
  const isDark = surface === 'dark';
  const Section = KIT_SECTIONS[name];

  return (
    <View style={[styles.page, { paddingTop: insets.top }, isDark && styles.dark]}>
      <View style={styles.choices}>
        <SortControl
          filterTypes={['light', 'dark']}
          filterType={surface}
          onFilter={setSurface}
          isDark={isDark}
        />
        <SortControl
          filterTypes={Object.keys(KIT_SECTIONS)}
          filterType={name}
          onFilter={(key) => setName(key as SectionName)}
          scrollEnabled
          isDark={isDark}
        />
      </View>
      {WHOLE_PAGES.includes(name) ? (
        <Section isDark={isDark} />
      ) : (
        <ScrollView key={name} contentContainerStyle={styles.section} keyboardShouldPersistTaps="handled">
          <Section isDark={isDark} />
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  dark: { backgroundColor: Colors.Cosmic },
  choices: { gap: Space.XS, padding: Space.M },
  section: { paddingHorizontal: Space.M, paddingBottom: Space.XXXL },
});
