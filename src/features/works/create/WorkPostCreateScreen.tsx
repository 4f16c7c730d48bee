import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import type { RootParams } from '@/base/navigation/RootParams';
import { rememberAccount } from '@/base/session/userGone';
import { toInstrument } from '@/data/users/contract/instruments';
import { useMe } from '@/data/users/MeContext';
import { useWorkUpdate } from '@/data/works/useWorkUpdate';
import { useWorkQuery } from '@/data/works/works';
import { useDraft } from '@/features/chat/public/useDraft';
import type { SongItem } from '@/features/works/public/SongItem';
import { SongSearchSheet } from '@/features/works/public/SongSearchSheet';
import { IMG_ONBOARD } from '@/theme/pictures';
import { useToasts } from '@/ui/notices/useToasts';
import type { SheetModalHandle } from '@/ui/sheets/SheetModal';
import { PostCreateContent } from './PostCreateContent';
import { PostCreateTags } from './PostCreateTags';
import { returnToWork } from './returnToWork';
import { StepPage } from './StepPage';
import { usePostPictures } from './usePostPictures';
import { WrittenSuccess } from './WrittenSuccess';

type Step = 'PostCreateTags' | 'PostCreateContent' | 'PostCreateSuccess';
const STEPS: readonly Step[] = ['PostCreateTags', 'PostCreateContent', 'PostCreateSuccess'];

/** Creates a post about a work, or an answer to a question. */
export function WorkPostCreateScreen() {
  const { key, params } = useRoute<RouteProp<RootParams, 'WorkPostCreate'>>();
  const { songId, question } = params;
  const { me } = useMe();
  const work = useWorkQuery({ args: { songId } }).data?.data;
  const [step, setStep] = useState<Step>('PostCreateTags');
  const [tags, setTags] = useState<string[]>([]);
  const [instrument, setInstrument] = useState(toInstrument(me.studioMedia[0]));
  const conversation = question ? `answer.${question.questionId}` : `work.${songId}`;
  const { draft, change } = useDraft(conversation);
  const { text: body, isSending } = draft;
  const pictures = usePostPictures(conversation);
  const [relatedWorks, setRelatedWorks] = useState<readonly SongItem[]>([]);
  const songSheet = useRef<SheetModalHandle>(null);
  const { onAddSongPost } = useWorkUpdate();
  const { onShowError } = useToasts();

  const submit = async () => {
    const isSameAccount = rememberAccount();
    change(() => ({ isSending: true }));
    const outcome = await onAddSongPost(
      {
        body,
        tags,
        instrument,
        questionId: question?.questionId,
        relatedWorks: relatedWorks.map(({ id }) => id),
        mediaUrls: pictures.pictures.map(({ address }) => address),
      },
      songId,
    );
    if (!isSameAccount()) return;
    const isSent = outcome === 'written';
    change(() => ({ isSending: false, ...(isSent && { text: '', pictures: [] }) }));
    if (isSent) setStep('PostCreateSuccess');
    else onShowError(outcome.error);
  };

  return (
    <StepPage
      step={STEPS.indexOf(step)}
      work={work}
      onBack={step === 'PostCreateContent' ? () => setStep('PostCreateTags') : undefined}
    >
      {step === 'PostCreateTags' && (
        <PostCreateTags
          isAnswer={question !== undefined}
          tags={tags}
          setTags={setTags}
          instrument={instrument}
          setInstrument={setInstrument}
          onNext={() => setStep('PostCreateContent')}
        />
      )}
      {step === 'PostCreateContent' && (
        <PostCreateContent
          question={question}
          body={body}
          setBody={(text) => change(() => ({ text }))}
          pictures={pictures}
          relatedWorks={relatedWorks}
          onRemoveRelated={(id) => setRelatedWorks((all) => all.filter((song) => song.id !== id))}
          onOpenSheet={() => songSheet.current?.present()}
          isSending={isSending}
          onSubmit={submit}
        />
      )}
      {step === 'PostCreateSuccess' && (
        <WrittenSuccess
          picture={IMG_ONBOARD.OnboardFlowers}
          title="Kudos to you!"
          body="Sharing your experiences and learnings helps the community and everyone's learning journey. We're full of pride and appreciation for you."
          buttonText="Cheers!"
          onPress={() => returnToWork(songId, key)}
        />
      )}
      <SongSearchSheet
        sheetRef={songSheet}
        isTechnique
        studioSongs={relatedWorks}
        onAddSong={(song) => setRelatedWorks((all) => [...all, song])}
        onCloseSearch={() => songSheet.current?.dismiss()}
      />
    </StepPage>
  );
}
