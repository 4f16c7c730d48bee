/*
 * Runs a flow of steps in a navigation container of its own, with the progress line outside it.
 * Whenever the container reports a change, the current route's name goes into state and OnboardNav
 * is drawn again with it. OnboardNav gets the ref as a prop because it stands outside the
 * container, where navigation hooks find no context.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, Suspense, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigationRef } from '@/app/base/navigation/navigationRef';
import type { OnboardParams } from '@/app/base/navigation/RootParams';
import { OnboardNav } from '@/onboarding/OnboardNav';
import { OverlayHost } from '@/ui/OverlayHost';
import { BASE_SCREEN_OPTIONS } from './BASE_SCREEN_OPTIONS';

const Stack = createNativeStackNavigator<OnboardParams>();

export type OnboardRoute = [name: keyof OnboardParams, component: ComponentType];

/** A stack of steps beneath one progress line; the first route is where it starts. */
export function OnboardingStack({
  routes,
  startingProgressIndex,
}: {
  routes: readonly OnboardRoute[];
  startingProgressIndex: number;
}) {
  // Seeded from the list because onStateChange reports changes only, not the state the container
  // starts with. An empty list gives undefined here instead of throwing.
  const [routeName, setRouteName] = useState<string | undefined>(routes[0]?.[0]);
  return (
    <View style={styles.page}>
      <NavigationContainer
        ref={navigationRef}
        onStateChange={() => setRouteName(navigationRef.getCurrentRoute()?.name)}
      >
        <OverlayHost>
          <Stack.Navigator
            screenOptions={{ ...BASE_SCREEN_OPTIONS, animation: 'slide_from_right' }}
            screenLayout={({ children }) => <Suspense fallback={null}>{children}</Suspense>}
          >
            {routes.map(([name, component]) => (
              <Stack.Screen key={name} name={name} component={component} />
            ))}
          </Stack.Navigator>
        </OverlayHost>
      </NavigationContainer>
      <OnboardNav
        routeName={routeName}
        navContainerRef={navigationRef}
        startingProgressIndex={startingProgressIndex}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
