export type ContactsPermission = 'granted' | 'denied' | 'undetermined';

/** The only fields of the address book that the app reads. */
export interface AddressBookEntry {
  emails: { id: string; email?: string; label?: string }[];
  phoneNumbers: { id: string; number?: string; label?: string }[];
}

export interface Contacts {
  getPermission(): Promise<ContactsPermission>;
  requestPermission(): Promise<ContactsPermission>;
  /** A refused permission can still be given in the settings. */
  openSettings(): void;
  readAll(): Promise<AddressBookEntry[]>;
}
