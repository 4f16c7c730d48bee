import { useEffect, useEffectEvent, useState } from 'react';
import { handleError } from '@/base/handleError';
import { findContactsOnVirel } from '@/data/users/findContactsOnVirel';
import { showAlert } from '@/platform/alerts/showAlert';
import type { ContactsPermission } from '@/platform/contacts/Contacts';
import { deviceContacts } from '@/platform/contacts/deviceContacts';

type ContactOnVirel = Awaited<ReturnType<typeof findContactsOnVirel>>[number];

const askForSettings = () =>
  showAlert(
    'Permission Required',
    'Please adjust contact permissions if you desire to find contacts on Virel.',
    [{ text: 'Cancel' }, { text: 'Adjust Settings', onPress: deviceContacts.openSettings }],
  );

/** The people in the address book who have an account. Once access is granted, it is read without asking. */
export function useContactsOnVirel() {
  const [contacts, setContacts] = useState<ContactOnVirel[]>([]);
  const [permission, setPermission] = useState<ContactsPermission>();
  const [isLoading, setLoading] = useState(false);

  const lookUp = async (getPermission: () => Promise<ContactsPermission>) => {
    try {
      const answer = await getPermission();
      setPermission(answer);
      if (answer !== 'granted') return answer;
      setLoading(true);
      setContacts(await findContactsOnVirel(await deviceContacts.readAll()));
      return answer;
    } catch (error) {
      handleError(error);
      showAlert('Access Error', 'Contacts could not be accessed. Please try again.');
    } finally {
      setLoading(false);
    }
  };
  const lookUpAtOnce = useEffectEvent(() => void lookUp(deviceContacts.getPermission));
  useEffect(() => lookUpAtOnce(), []);

  return {
    contacts,
    isAllowed: permission === 'granted',
    isLoading,
    async onFindContacts(): Promise<void> {
      // The user may have granted access in the phone's settings since.
      const current = permission === 'denied' ? await lookUp(deviceContacts.getPermission) : 'undetermined';
      const answer = current === 'undetermined' ? await lookUp(deviceContacts.requestPermission) : current;
      if (current === 'denied' || answer === 'undetermined') askForSettings();
    },
  };
}
