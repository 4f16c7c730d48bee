import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DIM_WIDTH } from '@/base/screen';
import { INVENTORY_MAP } from '@/data/shop/contract/INVENTORY_MAP';
import { Consumable } from '@/data/shop/contract/items';
import { useInventoryQuery } from '@/data/shop/inventory';
import { useMe } from '@/data/users/MeContext';
import { formatNumberToString, formatPluralString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { Close } from '@/ui/controls/Close';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { SongCard } from '@/ui/songs/SongCard';
import { ABOVE_FADE, PerformanceStep, type PerformanceTabProps } from './PerformanceStep';

/** Each part links back to its step. Confirming uses up a pass. */
export function PerformanceCreateReviewTab({ form, onBack, onNavToTab }: PerformanceTabProps) {
  const { bio, songs, invites, isInviteAll, isDisabled, submit } = form;
  const { followerCount = 0 } = useMe().me;
  const { data: inventory } = useInventoryQuery();
  const [isConfirming, setIsConfirming] = useState(false);
  const invitationCount = isInviteAll ? followerCount : invites.length;
  const invitations = formatPluralString(invitationCount, 'invitation');
  const faces = invites.map(({ avatarUrl }) => avatarUrl).filter(Boolean);
  return (
    <PerformanceStep
      onBack={onBack}
      nextText="I'm ready"
      canGoOn={!isDisabled}
      onNext={() => setIsConfirming(true)}
    >
      <OKA.Scroll height={undefined} contentContainerStyle={styles.content}>
        <OKA.TitleBody.H2
          isDark
          overline="Performance"
          title="Review final details"
          body="Look over your performance details one more time before you go live."
        />
        <OKA.Line color="Carbon" />
        <PlainPressable onPress={() => onNavToTab(0)}>
          <OKA.Text.H4 white>{bio}</OKA.Text.H4>
        </PlainPressable>
        {songs.map(({ id, name, composer, songType, imageUrl }) => (
          <SongCard.Search
            key={id}
            isDark
            name={name}
            composer={composer}
            songType={songType}
            imageUrl={imageUrl}
            width={DIM_WIDTH - 2 * Space.M}
            onPress={() => onNavToTab(1)}
          />
        ))}
        {invitationCount > 0 && (
          <PlainPressable aria-label={invitations} onPress={() => onNavToTab(2)} style={styles.invitations}>
            {faces.length > 0 && (
              <View style={styles.faces}>
                <OKA.AvatarGroup isDark avatars={faces} />
              </View>
            )}
            <OKA.Text.Desc1 shrink color="Gravity">
              {invitations}
            </OKA.Text.Desc1>
          </PlainPressable>
        )}
      </OKA.Scroll>
      <OKA.Sheet.Info
        isDark
        modalVisible={isConfirming}
        setModalVisible={setIsConfirming}
        numberOfLines={4}
        title="Perform on Virel"
        body="Use a pass to open your performance. Each pass is single-use."
        buttonTextSecondary="Go back"
        onPressSecondary={() => setIsConfirming(false)}
        buttonText="Start performing"
        onPress={() => {
          setIsConfirming(false);
          return submit();
        }}
      >
        {inventory && (
          <InventoryItemCounter
            itemType={Consumable.StagePass}
            inventoryCount={inventory[Consumable.StagePass]?.count ?? 0}
          />
        )}
      </OKA.Sheet.Info>
    </PerformanceStep>
  );
}

interface InventoryItemCounterProps {
  itemType: Consumable;
  inventoryCount: number;
}

function InventoryItemCounter({ itemType, inventoryCount }: InventoryItemCounterProps) {
  const { title, image } = INVENTORY_MAP[itemType] ?? {};
  return (
    <View style={styles.inventory}>
      <OKA.Text.Overline color="Gravity">Your inventory</OKA.Text.Overline>
      <View style={styles.inventoryItem}>
        <OKA.Image asset={{ uri: image }} width={Width.ImageXS} height={Width.ImageXS} />
        <View style={styles.itemTitle}>
          <OKA.Text.H5 white>{title}</OKA.Text.H5>
        </View>
        <Close height={Space.M} color={Colors.Gravity} />
        <OKA.Text.H5 white>{formatNumberToString(inventoryCount)}</OKA.Text.H5>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: Space.M, padding: Space.M, paddingBottom: ABOVE_FADE },
  invitations: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.XXS,
    padding: Space.M,
    borderRadius: Radius.M,
    backgroundColor: Colors.CosmicHaze,
  },
  /** Compensates for the first avatar, which the group shifts to the left by this much. */
  faces: { paddingLeft: Space.M + Space.XXXS },
  inventory: { gap: Space.XS, paddingBottom: Space.L },
  inventoryItem: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.XS,
    padding: Space.S,
    borderWidth: 1,
    borderRadius: Radius.M,
    borderColor: Colors.Carbon,
  },
  itemTitle: { flex: 1 },
});
