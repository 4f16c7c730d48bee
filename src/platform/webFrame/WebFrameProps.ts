import type { StyleProp, ViewStyle } from 'react-native';

export interface WebFrameProps {
  uri: string;
  /** Read out by screen readers. */
  title: string;
  onLoad?(): void;
  /** `details` is what the web view reports about the failure. */
  onError?(details: Record<string, string>): void;
  /** The page's process has crashed; nothing renders until the page is loaded again. */
  onCrash?(): void;
  style?: StyleProp<ViewStyle>;
}
