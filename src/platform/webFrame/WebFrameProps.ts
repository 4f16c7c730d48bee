import type { StyleProp, ViewStyle } from 'react-native';

export interface WebFrameProps {
  uri: string;
  /** Spoken name of the page. */
  title: string;
  onLoad?(): void;
  /** `details` is what the web view tells about the failure. */
  onError?(details: Record<string, string>): void;
  /** The page's process has ended; nothing is drawn until it is loaded again. */
  onCrash?(): void;
  style?: StyleProp<ViewStyle>;
}
