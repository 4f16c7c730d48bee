import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** The page beneath shows through sheets and dialogs. */
export const isOpaque = ({ presentation }: NativeStackNavigationOptions): boolean =>
  presentation !== 'transparentModal';
