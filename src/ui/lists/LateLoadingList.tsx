import { type ComponentProps, useEffect, useState } from 'react';
import { View } from 'react-native';
import { LoadingList } from './LoadingList';

const PATIENCE_MS = 600;

/** A `LoadingList` for what is mostly there before anybody waits for it. */
export function LateLoadingList(props: ComponentProps<typeof LoadingList>) {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  return isLate ? <LoadingList {...props} /> : <View />;
}
