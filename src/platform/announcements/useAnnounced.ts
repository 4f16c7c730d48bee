import { useEffect } from 'react';
import { announce } from './announce';

/** Announces a text, such as a field's error, when it appears or changes. */
export function useAnnounced(text: string | undefined): void {
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
}
