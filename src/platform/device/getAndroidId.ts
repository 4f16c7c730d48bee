import { getAndroidId as readAndroidId } from 'expo-application';

export const getAndroidId = (): string | null => readAndroidId() || null;
