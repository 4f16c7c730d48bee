import { useEffect, useState } from 'react';
import { watchNetwork } from '@/platform/network/network';

/** True until the network monitor reports otherwise, so that no notice flashes when the app starts. */
export function useIsConnected(): boolean {
  const [isConnected, setIsConnected] = useState(true);
  useEffect(() => watchNetwork(setIsConnected), []);
  return isConnected;
}
