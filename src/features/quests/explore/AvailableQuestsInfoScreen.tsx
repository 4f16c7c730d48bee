/*
 * Static page that introduces quests and leads on to the FAQ. It takes no route params, loads
 * nothing and holds no state, so the single action is the FAQ row, which passes a fixed address to
 * handleHref.
 */
import { StyleSheet, View } from 'react-native';
import { URL_FAQ_QUEST } from '@/base/pages';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { GroupDetailListItem } from '@/ui/lists/GroupDetailListItem';
import { OKA } from '@/ui/OKA';
import { handleHref } from '@/ui/texts/handleHref';

export const AvailableQuestsInfoScreen = () => (
  <OKA.Page backgroundColor="Paper" includeSafeAreaInsets>
    <OKA.NavTop title="About Virel Quests" backgroundColor="Paper" />
    <OKA.Scroll contentContainerStyle={styles.content}>
      <OKA.Text.H2 center>About Virel Quests</OKA.Text.H2>
      <OKA.Text.Body1>
        Quests are mini adventures designed to fit your lifestyle. Work with a small team to fulfill all the
        listed goals within the time frame and earn cool rewards.
      </OKA.Text.Body1>
      <OKA.Text.Body1>
        Whether you have a few minutes between classes to listen in or a longer play session planned, Quests
        help give your music journey more purpose.
      </OKA.Text.Body1>
      <OKA.Line color="Clay" />
      <View style={styles.box}>
        <GroupDetailListItem icon="Scroll" title="FAQ" onPress={() => handleHref(URL_FAQ_QUEST)} />
      </View>
    </OKA.Scroll>
  </OKA.Page>
);

/**
 * The top padding adds the height of the navigation bar to the usual gap, so the heading starts
 * below the bar. The safe area isn't added here, as the page is asked to include it. The box hides
 * its overflow so that the row inside it follows the rounded corners.
 */
const styles = StyleSheet.create({
  content: {
    gap: Space.M,
    paddingTop: NAV_TOP_HEIGHT + Space.M,
    paddingHorizontal: Space.M,
    paddingBottom: Space.XL,
  },
  box: { overflow: 'hidden', borderRadius: Radius.M, backgroundColor: Colors.White },
});
