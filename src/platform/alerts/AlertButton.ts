/**
 * Describes an alert's button by its label and optional press handler.
 */
export interface AlertButton {
  text: string;
  onPress?: () => void;
}
