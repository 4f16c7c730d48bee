import { Asset } from 'expo-asset';

export interface DeviceAsset {
  uri: string;
  /** The copy on this device; a browser keeps its own. */
  localUri: string | null;
}

/** Fetches a file once; later calls find it on the device. */
export const downloadAsset = (address: string): Promise<DeviceAsset> =>
  Asset.fromURI(address).downloadAsync();
