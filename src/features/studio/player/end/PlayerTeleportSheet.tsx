import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';
import { StudioPreview } from '@/features/studio/lobby/public/StudioPreview';
import { getFirstName } from '@/format/names';
import { formatPluralString } from '@/format/numbers';
import { Width } from '@/theme/Width';
import type { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import type { useEndPerformance } from './useEndPerformance';

const TILE_HEIGHT = Width.ImageXXL;

interface Props {
  isOpen: boolean;
  setOpen: (isOpen: boolean) => void;
  studios: ReturnType<typeof usePagedList<LiveNowStudio>>;
  onEnd: () => void;
  onTeleport: ReturnType<typeof useEndPerformance>['teleport'];
}

const getFooter = ({ listenerCount }: LiveNowStudio) =>
  listenerCount ? formatPluralString(listenerCount, 'listener') : 'No listeners';

/** Lets the player choose where the audience is teleported to, or just end the studio. */
export function PlayerTeleportSheet(props: Props) {
  const { isOpen, setOpen, studios, onEnd, onTeleport } = props;
  const [selectedId, setSelectedId] = useState<string>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each opening starts without a selection
  useEffect(() => setSelectedId(undefined), [isOpen]);
  const selected = studios.data.find(({ id }) => id === selectedId);
  const close = () => setOpen(false);
  const teleport = ({ id, authorId }: LiveNowStudio) => {
    close();
    onTeleport({ id, authorId });
  };

  return (
    <OKA.Sheet.Info
      isDark
      center
      modalVisible={isOpen}
      setModalVisible={setOpen}
      title="End your studio?"
      body="When you close up, you can choose to teleport everyone in your studio to a friend’s live studio."
      numberOfLines={4}
      buttonTextSecondary="Keep playing!"
      onPressSecondary={close}
      buttonText={
        selected ? `Teleport to ${getFirstName(selected.author.name) || 'next studio'}` : 'Close studio'
      }
      labelIcon={selected && <OKA.Svg icon="Teleport_S" small color="Carbon" />}
      onPress={selected ? () => teleport(selected) : onEnd}
    >
      <OKA.Text.Overline color="Gravity">Select a studio</OKA.Text.Overline>
      <OKA.Space.S />
      <OKA.List
        horizontal
        isDark
        {...studios}
        extraData={selectedId}
        keyExtractor={({ id }) => id}
        height={TILE_HEIGHT}
        width="100%"
        emptyBody="None of your friends are live now. Check back later."
        ListFooterComponent={<View />}
        renderItem={({ item }) => (
          <View style={{ opacity: selectedId && selectedId !== item.id ? 0.5 : 1 }}>
            <StudioPreview
              isDark
              isActivity
              studio={item}
              footer={getFooter(item)}
              onPress={() => setSelectedId((current) => (current === item.id ? undefined : item.id))}
            />
          </View>
        )}
      />
      <OKA.Space.M />
    </OKA.Sheet.Info>
  );
}
