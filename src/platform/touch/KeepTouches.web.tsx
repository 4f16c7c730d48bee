import { StyleSheet, View, type ViewProps } from 'react-native';

/** Makes the browser count this view as a control. The row around it handles the clicks. */
const asControl = { onClick: () => undefined };

/** Browsers give a finger's touch to the nearest control. Touches on words and pictures in here stay where they are. */
export const KeepTouches = ({ style, ...rest }: ViewProps) => (
  <View {...rest} {...asControl} style={[styles.above, style]} />
);

const styles = StyleSheet.create({
  /** The touch areas of small controls beside it end here. */
  above: { zIndex: 1 },
});
