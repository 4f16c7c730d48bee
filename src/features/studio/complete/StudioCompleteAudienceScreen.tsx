/*
 * Lists a studio's listeners page by page, with headings drawn as part of the first two rows. The
 * route supplies the studio and the colour scheme, which is passed down to each part. One share
 * sheet serves the whole list: a row only asks for it to be opened, and the screen holds its
 * state.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RootParams } from '@/base/navigation/RootParams';
import { Constants } from '@/base/settings';
import { LIMIT } from '@/data/contract/LIMIT';
import type { StudioListener } from '@/data/studios/contract/StudioListener';
import { useListenersToStudioQuery } from '@/data/studios/studioListeners';
import { StudioXpBoostsGivenCountPill } from '@/features/studio/complete/public/StudioXpBoostsGivenCountPill';
import { Space } from '@/theme/Space';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { CommonFollow } from '@/ui/people/CommonFollow';
import { ShareSheet } from '@/ui/sheets/ShareSheet';

/** Everyone who listened to the studio, the most active first. */
export function StudioCompleteAudienceScreen() {
  const { studioId, isLight } = useRoute<RouteProp<RootParams, 'StudioCompleteAudience'>>().params;
  // Dark unless the route asks for light, so a route without the flag gets the dark page.
  const isDark = !isLight;
  // Kept here and not in the rows, so the sheet doesn't depend on a row that the list may unmount
  // while scrolling.
  const [isInviteOpen, setInviteOpen] = useState(false);
  // The headings rely on this order, because they treat whichever listener comes first as the most
  // active one.
  const query = useListenersToStudioQuery({ args: { studioId, orderBy: 'stats', limit: LIMIT.M } });
  return (
    <>
      <NavListScreen
        {...usePagedList(query)}
        title="Audience"
        isDark={isDark}
        backgroundColor={isDark ? 'DeepSpace' : 'White'}
        keyExtractor={({ uid }) => uid}
        renderItem={({ item, index }) => (
          <>
            <Heading index={index} isDark={isDark} />
            <ListenerRow listener={item} isDark={isDark} onInvite={() => setInviteOpen(true)} />
          </>
        )}
        emptyIcon="UserCircle"
        emptyTitle="No audience"
        emptyBody="Try playing longer to have someone join your studio."
      />
      <ShareSheet
        modalVisible={isInviteOpen}
        setModalVisible={setInviteOpen}
        isDark={isDark}
        title="Invite to Virel"
        body="Invite friends to download Virel."
        message="Let's play together on Virel!"
        subject="Virel Music"
        link={Constants.manifest.extra.webAddress}
      />
    </>
  );
}

/** The most active listener gets a section of their own. */
function Heading({ index, isDark }: { index: number; isDark: boolean }) {
  // With three listeners, index 0 gets "Spotlight", index 1 gets "All listeners" and index 2 gets
  // nothing. A single listener therefore appears under "Spotlight" alone, without an empty second
  // section.
  if (index > 1) return null;
  return (
    <View style={styles.heading}>
      <OKA.Text.H4 white={isDark}>{index === 0 ? 'Spotlight' : 'All listeners'}</OKA.Text.H4>
      {index === 0 && (
        <OKA.Text.Body2 color={isDark ? 'Gravity' : 'Pebble'}>
          We celebrate engaged audience members who support players in a fun and constructive way.
        </OKA.Text.Body2>
      )}
    </View>
  );
}

interface ListenerRowProps {
  listener: StudioListener;
  isDark: boolean;
  /**
   * Used only for anonymous listeners. The others get no button handler from this row.
   */
  onInvite: () => void;
}

function ListenerRow({ listener, isDark, onInvite }: ListenerRowProps) {
  // The preview flag wins over the anonymous one in the footer: a listener with both reads
  // "Preview" but still gets the invite handler.
  const { isAnon, isPreview, boostsGivenCount } = listener;
  // The tracking source follows the colour scheme: "studio_end_audience_screen" when dark and
  // "studio_log_audience_screen" when light. Changing the scheme of a route also changes what is
  // reported.
  return (
    <View style={styles.row}>
      <View style={styles.user}>
        <OKA.User
          user={listener}
          size="LL"
          isDark={isDark}
          footer={isPreview ? 'Preview' : isAnon ? 'Web Listener' : 'Audience'}
          withReaction={boostsGivenCount > 0}
          renderAvatarAccessory={() => <StudioXpBoostsGivenCountPill boostsGivenCount={boostsGivenCount} />}
          onPressButton={isAnon ? onInvite : undefined}
        />
      </View>
      <CommonFollow
        hideAlert
        user={listener}
        isDark={isDark}
        source={`studio_${isDark ? 'end' : 'log'}_audience_screen`}
      />
    </View>
  );
}

/**
 * The user part takes the width that the follow button leaves, which keeps the buttons aligned at
 * the right edge.
 */
const styles = StyleSheet.create({
  heading: { gap: Space.XXS, paddingTop: Space.S, paddingBottom: Space.XS },
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.S, paddingVertical: Space.XS },
  user: { flex: 1 },
});
