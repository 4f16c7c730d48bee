import { Asset } from 'expo-asset';

export interface DeviceAsset {
  uri: string;
  localUri: string | null;
}

/** Downloads a file once; later calls use the copy on the device. */
export const downloadAsset = (address: string): Promise<DeviceAsset> =>
  Asset.fromURI(address).downloadAsync();
