import { createNavigationContainerRef } from '@react-navigation/native';
import type { RootParams } from './RootParams';

/**
 * Refers to the mounted container, of which there is one each for signed-out users, onboarding and the main
 * app.
 */
export const navigationRef = createNavigationContainerRef<RootParams>();
