import NetInfo from '@react-native-community/netinfo';

/** Reports whether the device has a connection, now and at each change, also from one network to another. */
export const watchNetwork = (onChange: (isConnected: boolean) => void): (() => void) =>
  NetInfo.addEventListener((state) => onChange(state.isConnected === true));
