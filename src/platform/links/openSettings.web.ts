import { showAlert } from '../alerts/showAlert';

/** No page can open a browser's settings: it tells where they are. */
export const openSettings = (): void =>
  showAlert(
    'Change it in your browser',
    'Press the sign beside this page’s address, choose what Virel may use, and load the page again.',
  );
