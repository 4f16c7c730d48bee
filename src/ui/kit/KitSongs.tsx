import { noop } from '@/base/noop';
import { WorkType } from '@/data/works/contract/WorkType';
import { SongCard } from '@/ui/songs/SongCard';
import { type KitSectionProps, LONG_TEXT, Sample } from './Sample';

const song = {
  name: 'The Swan',
  composer: 'Camille Saint-Saëns',
  songType: WorkType.Music,
  imageUrl: '',
  source: 'virel',
};

export const KitSongs = ({ isDark }: KitSectionProps) => (
  <>
    <Sample name="In a list: plain, with everything, already chosen">
      <SongCard.Search {...song} isDark={isDark} onPress={noop} />
      <SongCard.Search
        {...song}
        name={LONG_TEXT}
        body="Played 12 times"
        footer="3 clips"
        footerIcon="Clip_XS"
        isPlaying
        isDark={isDark}
        onPress={noop}
      />
      <SongCard.Search {...song} isAdded isDark={isDark} onPress={noop} />
    </Sample>
    <Sample name="A swipe uncovers the button that removes it (dark surfaces)">
      <SongCard.Swipeable song={song} width={280} onPressDelete={noop} />
    </Sample>
    <Sample name="In a studio: the player's own, the listeners'">
      <SongCard.Player />
      <SongCard.Listener {...song} />
    </Sample>
  </>
);
