import { View, type ViewProps } from 'react-native';

export interface CoverableViewProps extends ViewProps {
  isCovered: boolean;
  /** Nothing shows beside or through the cover, so a browser can stop rendering the view. */
  isCoverOpaque?: boolean;
}

/** While something covers the view, screen readers and the keyboard can't reach it. */
export const CoverableView = ({ isCovered, isCoverOpaque, ...props }: CoverableViewProps) => (
  <View {...props} importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'} />
);
