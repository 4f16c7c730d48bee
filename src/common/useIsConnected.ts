import { useEffect, useState } from 'react';
import { watchNetwork } from '@/platform/network/network';

/** True until the network monitor says otherwise: the start must not flash a notice. */
export function useIsConnected(): boolean {
  const [isConnected, setIsConnected] = useState(true);
  useEffect(() => watchNetwork(setIsConnected), []);
  return isConnected;
}
