import { createNavigationContainerRef } from '@react-navigation/native';
import type { RootParams } from './RootParams';

/** The container that is mounted: signed out, onboarding and the main tree follow one another. */
export const navigationRef = createNavigationContainerRef<RootParams>();
