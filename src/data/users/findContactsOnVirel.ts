import { makeApiCall } from '@/data/calls/makeApiCall';
import type { SentContact } from '@/data/users/contract/UserFunctions';

/** A contact as the phone's contact book returns it. */
type PhoneContact = Omit<SentContact, 'emails' | 'phoneNumbers'> & {
  emails?: { email?: string; id?: string; label?: string }[];
  phoneNumbers?: SentContact['phoneNumbers'];
};

/** Lists the fields explicitly, so that nothing else from the contact book leaves the phone. */
const toSentContact = (contact: PhoneContact): SentContact => ({
  id: contact.id,
  contactType: contact.contactType,
  imageAvailable: contact.imageAvailable,
  nickname: contact.nickname,
  firstName: contact.firstName,
  lastName: contact.lastName,
  middleName: contact.middleName,
  company: contact.company,
  jobTitle: contact.jobTitle,
  emails: (contact.emails ?? []).flatMap(({ email, id, label }) => (email && id ? { email, id, label } : [])),
  phoneNumbers: (contact.phoneNumbers ?? []).map(({ countryCode, number, digits, id, label }) => ({
    countryCode,
    number,
    digits,
    id,
    label,
  })),
});

/** Finds the contacts who use the app. */
export async function findContactsOnVirel(contacts: readonly PhoneContact[]) {
  const { users } = await makeApiCall(
    'http-postFindContacts',
    { contacts: contacts.map(toSentContact) },
    'Unable to load contacts',
  );
  return users;
}
