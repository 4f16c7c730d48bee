import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { updateStudioInCache } from '@/data/studios/studioRecord';
import { useUsersQuery } from '@/data/users/usersById';
import { useDockedStudioContext } from '@/features/studio/engine/public/studioHooks';
import { useAnnounced } from '@/platform/announcements/useAnnounced';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { Overlay } from '@/ui/sheets/OverlayHost';

const SECONDS = 3;

/** Counts down to the teleport, which the listener can decline. */
export function TeleportCountdownOverlay({ studio }: { studio: StudioRecord }) {
  const queryClient = useQueryClient();
  const { id: studioId, nextStudioAuthorId } = studio;
  const { dockState } = useDockedStudioContext();
  const [count, setCount] = useState(SECONDS);
  const users = useUsersQuery({ userIds: nextStudioAuthorId ? [nextStudioAuthorId] : [] });
  const next = nextStudioAuthorId ? users[nextStudioAuthorId] : undefined;

  const title = next?.name ? `Teleporting to ${next.name} in...` : 'Teleporting to a new studio...';
  useAnnounced(next && title);

  const end = (choice: Partial<StudioRecord> = {}) =>
    updateStudioInCache({ queryClient, studioId, studio: { isEnded: true, ...choice } });
  const decline = () => end({ nextStudioId: undefined, nextStudioAuthorId: undefined });
  const follow = useEffectEvent(() => end());

  useEffect(() => {
    dismissKeyboard();
    const timer = setInterval(() => setCount((seconds) => seconds - 1), 1000);
    return () => clearInterval(timer);
  }, []);
  useEffect(() => {
    if (count === 0) follow();
  }, [count]);

  if (dockState !== 'expanded') return null;
  return (
    // Otherwise a sheet that is open in the studio would hide the button.
    <Overlay isOpen>
      <View style={styles.layer}>
        {next && <OKA.Avatar uri={next.avatarUrl} width={Width.ImageLL} isDark />}
        <OKA.Text.H3 center white>
          {title}
        </OKA.Text.H3>
        <OKA.Text.H0 white>{Math.max(1, count)}</OKA.Text.H0>
        <OKA.Button.Secondary isDark isSmall onPress={decline} buttonStyle={styles.button}>
          Don't teleport me
        </OKA.Button.Secondary>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Space.M,
    padding: Space.L,
    backgroundColor: Colors.Transdarkness,
  },
  button: { alignSelf: 'center' },
});
