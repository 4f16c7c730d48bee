import { showAlert } from '../alerts/showAlert';

/** A page can't open the browser's settings, so it says where they are. */
export const openSettings = (): void =>
  showAlert(
    'Change it in your browser',
    'Press the sign beside this page’s address, choose what Virel may use, and load the page again.',
  );
