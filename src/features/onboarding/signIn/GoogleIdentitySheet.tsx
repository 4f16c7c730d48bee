import { useQuery } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { shareOfHeight } from '@/base/screen';
import { Constants } from '@/base/settings';
import { googleIdentityQuestion, readGoogleIdentities } from '@/platform/local/googleIdentities';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { QueryResult } from '@/ui/layout/QueryResult';
import { OKA } from '@/ui/OKA';

/** Replaces Google's own dialog when the app runs on the local services. */
export function GoogleIdentitySheet() {
  const answer = useSyncExternalStore(googleIdentityQuestion.subscribe, googleIdentityQuestion.get);
  const isFocused = useScreenFocus();
  const isOpen = answer !== undefined && isFocused;
  const identities = useQuery({
    queryKey: ['googleIdentities'],
    queryFn: () => readGoogleIdentities(Constants.manifest.extra.servicesUrl),
    enabled: isOpen,
  });
  return (
    <OKA.Sheet.Base title="Choose an account" modalVisible={isOpen} setModalVisible={() => answer?.(null)}>
      <QueryResult queries={[identities]}>
        <ScrollView style={styles.list}>
          {identities.data?.map(({ idToken, name, email }) => (
            <PlainPressable key={idToken} onPress={() => answer?.(idToken)} style={styles.row}>
              <OKA.Text.Body1>{name}</OKA.Text.Body1>
              <OKA.Text.Desc1 color="Pebble">{email}</OKA.Text.Desc1>
            </PlainPressable>
          ))}
        </ScrollView>
      </QueryResult>
    </OKA.Sheet.Base>
  );
}

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', maxHeight: shareOfHeight(0.5) },
  row: { paddingVertical: Space.S },
});
