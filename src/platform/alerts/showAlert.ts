import { Alert } from 'react-native';

import type { AlertButton } from './AlertButton';

/** Shows the system's own alert; it goes away with any of its buttons. */
export function showAlert(title: string, message?: string, buttons: AlertButton[] = [{ text: 'OK' }]): void {
  Alert.alert(title, message, buttons);
}
