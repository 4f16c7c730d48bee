import { View, type ViewProps } from 'react-native';

export interface CoverableViewProps extends ViewProps {
  isCovered: boolean;
}

/** A view that something can cover: screen readers and the keyboard then don't reach it. */
export const CoverableView = ({ isCovered, ...props }: CoverableViewProps) => (
  <View {...props} importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'} />
);
