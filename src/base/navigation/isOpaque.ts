import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** Whether a page hides the one beneath; a sheet or a dialog lets it show through. */
export const isOpaque = ({ presentation }: NativeStackNavigationOptions): boolean =>
  presentation !== 'transparentModal';
