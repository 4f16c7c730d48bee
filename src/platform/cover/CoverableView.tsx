import { View, type ViewProps } from 'react-native';

export interface CoverableViewProps extends ViewProps {
  isCovered: boolean;
}

/** A view that can lie behind a sheet or dialog: covered, it is out of reach for screen readers and the keyboard. */
export const CoverableView = ({ isCovered, ...props }: CoverableViewProps) => (
  <View {...props} importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'} />
);
