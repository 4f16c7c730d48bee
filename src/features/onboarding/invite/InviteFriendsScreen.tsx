import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack } from '@/base/navigation/navigate';
import { TRK_SCREEN } from '@/base/tracking/events';
import { useScreenViewed } from '@/base/tracking/useScreenViewed';
import { useBranchLinkInvite } from '@/common/links/sharing';
import { useMe } from '@/data/users/MeContext';
import { useInvitedUsersQuery } from '@/data/users/userLists';
import { Colors } from '@/theme/Colors';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { IMG_ONBOARD } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { LoadingList } from '@/ui/lists/LoadingList';
import { OKA } from '@/ui/OKA';
import { UserListSheet } from '@/ui/people/UserListSheet';
import type { SheetModalHandle } from '@/ui/sheets/SheetModal';

const SELLING_POINTS: readonly { icon: IconName; text: string }[] = [
  { icon: 'Heart', text: 'Support and motivate each other' },
  { icon: 'MusicNote', text: 'Listen to friends practice.' },
  { icon: 'Bell', text: 'Discover community through friends.' },
];

/** Shares the user's invitation link, and lists the friends who have joined through it. */
export function InviteFriendsScreen() {
  useScreenViewed(TRK_SCREEN.InviteFriends);
  const { top, bottom } = useSafeAreaInsets();
  const { generateLinkAndCopy, showShareSheet } = useBranchLinkInvite();
  return (
    <OKA.Page>
      <OKA.Scroll contentContainerStyle={{ paddingBottom: bottom + Space.M }}>
        <View style={[styles.band, { height: top + BAND_HEIGHT, paddingTop: top }]}>
          <OKA.Image
            cover
            asset={{ uri: IMG_ONBOARD.InvitationsEnvelope }}
            width={Width.Screen}
            height={BAND_HEIGHT - Space.XXL}
          />
          <OKA.Svg icon="ArrowLeft" onPress={goBack} style={[styles.back, { top: top + Space.XS }]} />
        </View>
        <View style={styles.content}>
          <View>
            <OKA.Text.H1>Better together</OKA.Text.H1>
            <OKA.Space.S />
            <OKA.Text.Body2 color="Pebble">
              Earn XP for every friend who joins Virel using your unique link.
            </OKA.Text.Body2>
          </View>
          {SELLING_POINTS.map((point) => (
            <SellingPoint key={point.icon} {...point} />
          ))}
          <InvitedFriends />
          <OKA.Button.Secondary icon={<OKA.Svg small icon="Link" />} onPress={generateLinkAndCopy}>
            Copy link
          </OKA.Button.Secondary>
          <OKA.Button.Primary icon={<OKA.Svg small icon="Share" color="White" />} onPress={showShareSheet}>
            Invite via...
          </OKA.Button.Primary>
        </View>
      </OKA.Scroll>
    </OKA.Page>
  );
}

const SellingPoint = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.point}>
    <View style={styles.ring}>
      <OKA.Svg small icon={icon} />
    </View>
    <OKA.Text.Body2 shrink>{text}</OKA.Text.Body2>
  </View>
);

function InvitedFriends() {
  const { uid, invitedCount } = useMe().me;
  const sheet = useRef<SheetModalHandle>(null);
  const { data, isPending, isLoadingError, refetch } = useInvitedUsersQuery({
    args: { userId: uid },
    options: { enabled: invitedCount > 0 },
  });
  return (
    <>
      <OKA.Box
        row
        center
        gap="XS"
        padding="S"
        paddingLeft="M"
        paddingRight="M"
        borderRadius="Round"
        backgroundColor="Paper"
        onPress={invitedCount > 0 ? () => sheet.current?.present() : undefined}
        style={styles.pill}
      >
        <OKA.Text.H5 color="CosmicHaze">{invitedCount}</OKA.Text.H5>
        <OKA.Text.Body2 shrink color="CosmicHaze">
          invited friends have joined
        </OKA.Text.Body2>
      </OKA.Box>
      <UserListSheet
        sheetRef={sheet}
        title="Invited friends"
        users={data?.pages[0]?.data ?? []}
        ListEmptyComponent={
          isPending ? <LoadingList /> : isLoadingError ? <ReadFailed onRetry={() => refetch()} /> : undefined
        }
      />
    </>
  );
}

const BAND_HEIGHT = 230;

const styles = StyleSheet.create({
  band: { justifyContent: 'center', backgroundColor: Colors.Vapor },
  back: { position: 'absolute', left: Space.XS },
  content: { gap: Space.M, padding: Space.M },
  point: { flexDirection: 'row', alignItems: 'center', gap: Space.S },
  ring: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: Radius.Round,
    borderColor: Colors.Clay,
  },
  pill: { alignSelf: 'center' },
});
