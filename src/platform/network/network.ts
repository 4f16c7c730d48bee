import NetInfo from '@react-native-community/netinfo';

/** Reports whether the device is online: at once, and on each change, even from one network to another. */
export const watchNetwork = (onChange: (isConnected: boolean) => void): (() => void) =>
  NetInfo.addEventListener((state) => onChange(state.isConnected === true));
