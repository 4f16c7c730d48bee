import { StyleSheet, View } from 'react-native';
import { ChatInputPhoto, InputChatImage } from '@/features/chat/public/InputChatImage';
import type { SongItem } from '@/features/works/public/SongItem';
import { Colors } from '@/theme/Colors';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { TapArea } from '@/ui/controls/TapArea';
import { OKA } from '@/ui/OKA';
import { getSongTypeMeta } from '@/ui/songs/SONG_TYPE_META';
import type { usePostPictures } from './usePostPictures';

const LONGEST_POST = 250;

interface Props {
  /** Set when the post is an answer. */
  question?: { body?: string; author?: { name?: string } };
  body: string;
  setBody: (body: string) => void;
  pictures: ReturnType<typeof usePostPictures>;
  relatedWorks: readonly SongItem[];
  onRemoveRelated: (id: string) => void;
  onOpenSheet: () => void;
  isSending: boolean;
  onSubmit: () => Promise<void>;
}

export function PostCreateContent({
  question,
  body,
  setBody,
  pictures,
  relatedWorks,
  onRemoveRelated,
  onOpenSheet,
  isSending,
  onSubmit,
}: Props) {
  const asker = question?.author?.name;
  return (
    <>
      <OKA.Text.H2>{asker ? `${asker}'s question:` : 'Share your thoughts'}</OKA.Text.H2>
      <OKA.Text.Body2 isMessage color="Stone">
        {question ? question.body : 'Write a note to the community to help others learn or feel inspired.'}
      </OKA.Text.Body2>
      <OKA.Textfield
        // The page may have been opened again before the text was sent.
        key={isSending ? 'sending' : 'writing'}
        editable={!isSending}
        value={body}
        onChangeText={setBody}
        maxChar={LONGEST_POST}
        numberOfLines={5}
        placeholder="Write something..."
        InputFooter={
          <View style={styles.pictures}>
            {pictures.pictures.map(({ id, address }) => (
              <ChatInputPhoto key={id} pictureUrl={address} onClear={() => pictures.remove(id)} />
            ))}
            <InputChatImage disabled={isSending} onPress={pictures.add} />
          </View>
        }
      />
      <TapArea onPress={onOpenSheet} style={styles.related}>
        {relatedWorks.map((song) => (
          <WorkPillSelect key={song.id} song={song} onRemoveRelated={() => onRemoveRelated(song.id)} />
        ))}
        <PlainPressable onPress={onOpenSheet} style={styles.add}>
          <OKA.Svg icon="Plus_S" small />
          <OKA.Text.Body2>Related techniques</OKA.Text.Body2>
        </PlainPressable>
      </TapArea>
      {body.trim() !== '' && (
        <OKA.Button.Primary isSmall disabled={isSending || pictures.isUploading} onPress={onSubmit}>
          Submit
        </OKA.Button.Primary>
      )}
    </>
  );
}

const TYPE_PICTURES = [IMG_SYSTEM.MusicNote, IMG_SYSTEM.Wrench];

function WorkPillSelect({ song, onRemoveRelated }: { song: SongItem; onRemoveRelated: () => void }) {
  const picture = TYPE_PICTURES[song.songType];
  return (
    <View style={styles.pill}>
      {picture ? (
        <OKA.Image asset={{ uri: picture }} width={Width.ImageXXXS} height={Width.ImageXXXS} />
      ) : (
        <OKA.Svg icon={getSongTypeMeta(song.songType).icon} small color="Gravity" />
      )}
      <OKA.Text.Desc1 shrink numberOfLines={1}>
        {song.name}
      </OKA.Text.Desc1>
      <OKA.Svg
        icon="XWithCircleFilled_S"
        small
        color="Pebble"
        aria-label={`Remove ${song.name}`}
        onPress={onRemoveRelated}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  pictures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: Space.S,
    paddingVertical: Space.S,
  },
  related: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: Space.XS,
    padding: Space.S,
    borderWidth: 1,
    borderColor: Colors.Clay,
    borderRadius: Radius.M,
  },
  add: { flexDirection: 'row', alignItems: 'center', gap: Space.XS, paddingVertical: Space.XS },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.XS,
    maxWidth: '100%',
    paddingLeft: Space.S,
    borderRadius: Radius.Round,
    backgroundColor: Colors.Paper,
  },
});
