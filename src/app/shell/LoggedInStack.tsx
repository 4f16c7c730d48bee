import { ScrollView, StyleSheet } from 'react-native';
import { logout } from '@/app/base/session/logout';
import { useFlattenPages } from '@/data/cache/flattenPages';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useFirestoreInfiniteQuery } from '@/data/cache/useFirestoreInfiniteQuery';
import { useMe } from '@/data/me/MeContext';
import { OKA } from '@/ui/OKA';

export function LoggedInStack() {
  const { firstName } = useMe();
  const people = useFirestoreInfiniteQuery<{ uid: string; name: string }>(
    getQueryKey(['users', 'usersList'], { lookupType: 'recent' }),
    { collection: 'users', orderBy: [['createdAt', 'desc']], limit: 20 },
    { converter: ({ id }) => ({ uid: id }), meta: { isSaved: true } },
  );
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <OKA.Text.H2>{`Hello ${firstName}`}</OKA.Text.H2>
      {useFlattenPages(people.data).map(({ uid, name }) => (
        <OKA.Text.Body1 key={uid}>{name}</OKA.Text.Body1>
      ))}
      <OKA.Button.Tertiary onPress={() => logout()}>Sign out</OKA.Button.Tertiary>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { padding: 24, gap: 8 } });
