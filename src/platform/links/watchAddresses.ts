import { addEventListener } from 'expo-linking';

/** Reports each address that opens the running app. */
export function watchAddresses(onAddress: (address: string) => void): () => void {
  const subscription = addEventListener('url', ({ url }) => onAddress(url));
  return () => subscription.remove();
}

/** Phones have no address bar. */
export const dropAddress = (_isShown: (address: string) => boolean): void => undefined;
