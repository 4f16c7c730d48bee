import { Alert } from 'react-native';

import type { AlertButton } from './AlertButton';

export function showAlert(title: string, message?: string, buttons: AlertButton[] = [{ text: 'OK' }]): void {
  Alert.alert(title, message, buttons);
}
