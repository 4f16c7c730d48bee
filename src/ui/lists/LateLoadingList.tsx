import { type ComponentProps, useEffect, useState } from 'react';
import { View } from 'react-native';
import { LoadingList } from './LoadingList';

const PATIENCE_MS = 600;

/** A `LoadingList` that appears only after a moment, so that fast loads don't flicker. */
export function LateLoadingList(props: ComponentProps<typeof LoadingList>) {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  return isLate ? <LoadingList {...props} /> : <View />;
}
