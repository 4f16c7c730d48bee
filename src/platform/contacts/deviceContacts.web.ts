import { showAlert } from '../alerts/showAlert';
import type { AddressBookEntry, Contacts, ContactsPermission } from './Contacts';

const toEntry = (email?: string, number?: string): AddressBookEntry => ({
  emails: email ? [{ id: email, email }] : [],
  phoneNumbers: number ? [{ id: number, number }] : [],
});

/** Two members of the local services' sample community, and an address without an account. */
const SAMPLE = [
  toEntry('kwame@virel.example'),
  toEntry('', '+81 90-5550-1234'),
  toEntry('gran@home.example'),
];

let permission: ContactsPermission = 'undetermined';

/** A browser has no address book, so the app offers a few sample contacts. */
export const deviceContacts: Contacts = {
  getPermission: async () => permission,
  async requestPermission() {
    if (permission === 'undetermined') {
      permission = await new Promise<ContactsPermission>((answer) =>
        showAlert(
          'Use sample contacts?',
          'A browser has no contacts. Virel can show how it works with a few.',
          [
            { text: "Don't allow", onPress: () => answer('denied') },
            { text: 'Allow', onPress: () => answer('granted') },
          ],
        ),
      );
    }
    return permission;
  },
  // A browser has no settings for this; the next press asks again.
  openSettings() {
    permission = 'undetermined';
  },
  readAll: async () => SAMPLE,
};
