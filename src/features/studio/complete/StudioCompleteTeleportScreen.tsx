import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { RootParams } from '@/base/navigation/RootParams';
import { useUsersQuery } from '@/data/users/usersById';
import { getFirstName } from '@/format/names';
import { IMG_STUDIO } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { VID_STUDIO } from '@/theme/videos';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { ResultFilm } from './ResultFilm';
import { ResultPage, ResultText } from './ResultPage';
import { useJoinNextStudio } from './useJoinNextStudio';
import { useStudioCompleteNavigateNext } from './useStudioCompleteNavigateNext';

/** Lets the player follow the audience to the studio it was teleported to. */
export function StudioCompleteTeleportScreen() {
  const { studio } = useRoute<RouteProp<RootParams, 'StudioCompleteTeleport'>>().params;
  const { nextStudioId, nextStudioAuthorId } = studio ?? {};
  const users = useUsersQuery({ userIds: nextStudioAuthorId ? [nextStudioAuthorId] : [] });
  const name = nextStudioAuthorId && getFirstName(users[nextStudioAuthorId]?.name);
  const goOn = useStudioCompleteNavigateNext();
  const joinNextStudio = useJoinNextStudio();
  const { bottom } = useSafeAreaInsets();
  return (
    <ResultPage
      hasRays
      backgroundColor="Black"
      onContinue={goOn}
      footer={
        <View style={[styles.buttons, { paddingBottom: bottom + Space.L }]}>
          <OKA.Button.Secondary isDark onPress={goOn}>
            Don't teleport me
          </OKA.Button.Secondary>
          <OKA.Button.Primary
            isDark
            icon={<OKA.Svg icon="Teleport_S" small color="Carbon" />}
            onPress={() => nextStudioId && joinNextStudio(nextStudioId)}
          >
            {`Teleport to ${name || 'next studio'}`}
          </OKA.Button.Primary>
        </View>
      }
    >
      <ResultFilm uri={VID_STUDIO.StudioTeleport} poster={IMG_STUDIO.Teleport} width={Width.ImageXL} />
      <ResultText
        title="Ready to teleport?"
        body="Join your listeners in your friend's studio and keep the fun going!"
      />
    </ResultPage>
  );
}

const styles = StyleSheet.create({ buttons: { gap: Space.S, padding: Space.M } });
