export type ContactsPermission = 'granted' | 'denied' | 'undetermined';

/** How an entry of the address book can be found: nothing else of it is read. */
export interface AddressBookEntry {
  emails: { id: string; email?: string; label?: string }[];
  phoneNumbers: { id: string; number?: string; label?: string }[];
}

/** The address book of this device. */
export interface Contacts {
  getPermission(): Promise<ContactsPermission>;
  requestPermission(): Promise<ContactsPermission>;
  /** Where a refused permission can still be given. */
  openSettings(): void;
  readAll(): Promise<AddressBookEntry[]>;
}
