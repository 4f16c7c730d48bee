/*
 * Downloads the file at an address and reports whether it is loading, ready or failed.
 */
import { useEffect, useState } from 'react';
import { type DeviceAsset, downloadAsset } from './downloadAsset';

interface RemoteAsset {
  asset?: DeviceAsset;
  loading: boolean;
  error?: unknown;
}

export function useRemoteAsset(address?: string): RemoteAsset {
  const [settled, setSettled] = useState<RemoteAsset & { address?: string }>();
  useEffect(() => {
    if (!address) return;
    let isWanted = true;
    const settle = (result: Pick<RemoteAsset, 'asset' | 'error'>) => {
      if (isWanted) setSettled({ address, loading: false, ...result });
    };
    downloadAsset(address).then(
      (asset) => settle({ asset }),
      (error: unknown) => settle({ error }),
    );
    // Drops a result that arrives after the address has changed or the component is gone.
    return () => {
      isWanted = false;
    };
  }, [address]);
  // A result for an earlier address counts as still loading; without an address, nothing loads.
  return settled && settled.address === address ? settled : { loading: Boolean(address) };
}
