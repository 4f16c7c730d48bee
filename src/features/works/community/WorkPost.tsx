import { ScrollView, StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { DIM_WIDTH } from '@/base/screen';
import { toInstrument } from '@/data/users/contract/instruments';
import type { WorkPostItem } from '@/data/works/contract/WorkPostItem';
import { MessageLink } from '@/features/chat/public/MessageBody';
import { formatTimePassed } from '@/format/dates';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { useTimeText } from '@/ui/dates/useTimeText';
import { OKA } from '@/ui/OKA';
import { getSpokenName } from '@/ui/people/UserName';
import { ImageInstrument } from '@/ui/pictures/ImageInstrument';
import { PostActions } from './PostActions';
import { splitPostLinks } from './splitPostLinks';

interface Props {
  post: WorkPostItem;
  songId: string;
  /** Leaves out the answered question, where the page shows it already. */
  hideAnswer?: boolean;
  isPostScreen?: boolean;
}

/** A post about a work, or an answer to a question. */
export const WorkPost = ({ post, songId, hideAnswer, isPostScreen }: Props) => (
  <View style={styles.card}>
    {post.isAnswer && !hideAnswer && <AnsweredQuestion post={post} />}
    <View style={styles.author}>
      <View style={styles.fill}>
        <Author {...post} />
      </View>
      <View style={styles.instrument}>
        <ImageInstrument tag={toInstrument(post.instrument)} width={Space.LL} />
      </View>
    </View>
    <PostBody post={post} />
    <PostImages post={post} />
    <PostActions post={post} songId={songId} isPostScreen={isPostScreen} />
  </View>
);

function Author({ author, timeCreated }: WorkPostItem) {
  const age = useTimeText((now) => formatTimePassed(timeCreated, '', now));
  return author ? <OKA.User size="M" user={author} footer={age} /> : null;
}

function AnsweredQuestion({ post: { question, isRedacted, author } }: { post: WorkPostItem }) {
  const text = !isRedacted && author?.uid ? question?.body : undefined;
  return (
    <View style={styles.question}>
      <OKA.Svg icon="ArrowBendUpRight_XS" xs color="Pebble" />
      <OKA.Text.Desc1 shrink color="Pebble" numberOfLines={2}>
        {text || 'Question has been removed'}
      </OKA.Text.Desc1>
    </View>
  );
}

export const PostBody = ({ post: { body } }: { post: WorkPostItem }) =>
  body ? <MessageLink pieces={splitPostLinks(body)} /> : null;

const PICTURE_HEIGHT = DIM_WIDTH / 2;

/** A single picture in full width, or a strip of several. */
export function PostImages({ post: { author, mediaUrls } }: { post: WorkPostItem }) {
  const [first] = mediaUrls;
  const by = author ? ` by ${getSpokenName(author)}` : '';
  if (!first) return null;
  if (mediaUrls.length === 1)
    return <PostImage uri={first} label={`Picture${by}`} width={DIM_WIDTH - 2 * Space.M} />;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.pictures}
    >
      {mediaUrls.map((uri, index) => (
        <PostImage
          // biome-ignore lint/suspicious/noArrayIndexKey: a post may show a picture twice
          key={index}
          uri={uri}
          label={`Picture ${index + 1} of ${mediaUrls.length}${by}`}
          width={DIM_WIDTH - Space.XXXXL}
        />
      ))}
    </ScrollView>
  );
}

const PostImage = ({ uri, label, width }: { uri: string; label: string; width: number }) => (
  <OKA.Image
    cover
    asset={{ uri }}
    width={width}
    height={PICTURE_HEIGHT}
    borderRadius={Radius.M}
    aria-label={label}
    onPress={() => goTo('ImageLightbox', { imageUri: uri })}
  />
);

const styles = StyleSheet.create({
  card: { gap: Space.S, paddingHorizontal: Space.M, paddingVertical: Space.S },
  fill: { flex: 1 },
  question: { flexDirection: 'row', alignItems: 'center', gap: Space.XS },
  author: { flexDirection: 'row', alignItems: 'center', gap: Space.S },
  instrument: { padding: Space.XXXS, borderRadius: Radius.Round, backgroundColor: Colors.Paper },
  strip: { marginHorizontal: -Space.M },
  pictures: { gap: Space.S, paddingLeft: Space.M, paddingRight: Space.XL },
});
