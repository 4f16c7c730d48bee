import { useEffect, useState } from 'react';
import { watchNetwork } from '@/platform/network/network';

/** False until the network monitor has reported a connection. */
export function useIsConnected(): boolean {
  const [isConnected, setIsConnected] = useState(false);
  useEffect(() => watchNetwork(setIsConnected), []);
  return isConnected;
}
