/*
 * Shows the user's room with ways on to the avatar, room and instrument editors, the shop and the
 * profile. The outer component mounts the inner one only while the screen has focus, so state and
 * effects start afresh on each return. A user whose earned items lack `FTE_AVATAR` is taken on to
 * the avatar editor once no reading of the user's data is under way.
 */
import { useIsFetching } from '@tanstack/react-query';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack, goTo, goToTab } from '@/app/base/navigation/navigate';
import { useScreenFocus } from '@/app/base/navigation/useScreenFocus';
import { TRK_STUDIO } from '@/app/base/tracking/TRK_STUDIO';
import { track } from '@/app/base/tracking/track';
import { CURRENT_USER_KEY } from '@/data/users/currentUser';
import { useMe } from '@/data/users/MeContext';
import { OKA } from '@/ui/OKA';
import { Spotlight } from '@/ui/pictures/Spotlight';
import { Space } from '@/ui/theme/Space';
import { FTE_AVATAR } from '../avatar/FTE_AVATAR';
import { ShopCurrencyButton } from '../public/ShopCurrencyButton';
import { StudioSceneMine } from '../public/StudioSceneMine';
import { PersonalizeHeader } from './PersonalizeHeader';

/** Where avatar, room and instrument are changed. Its scene exists only while the page is in front. */
export const PersonalizePage = () =>
  useScreenFocus() ? <PersonalizePageInternal /> : <OKA.Page backgroundColor="DeepSpace" />;

function PersonalizePageInternal() {
  const { uid, earnedItems } = useMe().me;
  const { top, bottom } = useSafeAreaInsets();
  const hasAvatar = earnedItems.includes(FTE_AVATAR);

  // Counts one view each time the page comes to the front, because losing focus unmounts this
  // component.
  useEffect(() => track(TRK_STUDIO.Lobby), []);
  // What an earlier run saved may be older than the avatar: its next reading decides.
  const isReadingMe = useIsFetching({ queryKey: CURRENT_USER_KEY }) > 0;
  // Without the item, this waits while a reading runs. When the count of readings falls to 0 it
  // opens the editor, unless the reading has brought the item.
  useEffect(() => {
    if (!hasAvatar && !isReadingMe) editAvatar();
  }, [hasAvatar, isReadingMe]);

  const openProfile = () => {
    track('Profile Viewed', { is_mine: true, source: 'personalize' });
    goTo('Profile', { userId: uid });
  };
  return (
    <OKA.Page backgroundColor="DeepSpace">
      <View style={styles.middle}>
        <StudioSceneMine sceneType="foyer" loadingMessage="Building room..." />
        <PersonalizeHeader
          onPressAvatar={editAvatar}
          onPressRoom={() => goTo('PersonalizeRoom')}
          onPressInstrument={() => goTo('PersonalizeInstrument', { isDark: true })}
        />
      </View>
      <Spotlight />
      <View style={[styles.bar, { top: top + Space.XS }]}>
        <OKA.Svg icon="X" color="Gravity" aria-label="Close" onPress={close} />
        <ShopCurrencyButton isDark onPress={() => goTo('Shop', {})} />
      </View>
      <View style={[styles.foot, { bottom: bottom + Space.L }]}>
        <OKA.Button.Tertiary isDark isSmall onPress={openProfile}>
          View profile
        </OKA.Button.Tertiary>
      </View>
    </OKA.Page>
  );
}

/**
 * Serves both the header's button and the effect above, so both ways into the editor are tracked
 * as the same event.
 */
function editAvatar() {
  track(TRK_STUDIO.EditAvatar);
  goTo('PersonalizeAvatar');
}

/**
 * A falsy result of `goBack` leads to the Dashboard tab, so that the button also works with no
 * page to return to.
 */
function close() {
  if (!goBack()) goToTab('Dashboard');
}

/**
 * The bar and the foot are positioned absolutely and take no space from the middle, which stays
 * centred whatever their height.
 */
const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: 'center', gap: Space.M },
  bar: {
    position: 'absolute',
    left: Space.M,
    right: Space.M,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  foot: { position: 'absolute', alignSelf: 'center' },
});
