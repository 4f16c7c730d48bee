import * as Device from 'expo-device';

/** Fields that the device doesn't report are null. */
export const captureDeviceInfo = () => ({
  brand: Device.brand,
  designName: Device.designName,
  deviceName: Device.deviceName,
  deviceType: Device.deviceType,
  deviceYearClass: Device.deviceYearClass,
  isDevice: Device.isDevice,
  manufacturer: Device.manufacturer,
  modelId: Device.modelId as string | null,
  modelName: Device.modelName,
  osBuildFingerprint: Device.osBuildFingerprint,
  osBuildId: Device.osBuildId,
  osInternalBuildId: Device.osInternalBuildId,
  osName: Device.osName,
  osVersion: Device.osVersion,
  platformApiLevel: Device.platformApiLevel,
  productName: Device.productName,
  supportedCpuArchitectures: Device.supportedCpuArchitectures,
  totalMemory: Device.totalMemory,
});
