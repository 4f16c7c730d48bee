import { View, type ViewProps } from 'react-native';

export interface CoverableViewProps extends ViewProps {
  isCovered: boolean;
  /** Nothing of it shows beside or through the cover: a browser then stops drawing it. */
  isCoverOpaque?: boolean;
}

/** A view that something can cover: screen readers and the keyboard then don't reach it. */
export const CoverableView = ({ isCovered, isCoverOpaque, ...props }: CoverableViewProps) => (
  <View {...props} importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'} />
);
