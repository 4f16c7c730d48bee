import { createNavigationContainerRef } from '@react-navigation/native';
import type { RootParams } from './RootParams';

/** Refers to the mounted container: the one for signed-out users, for onboarding, or for the main app. */
export const navigationRef = createNavigationContainerRef<RootParams>();

export const watchRoutes = (onChange: () => void): (() => void) =>
  navigationRef.addListener('state', onChange);
