import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { RootParams } from '@/base/navigation/RootParams';
import { rememberAccount } from '@/base/session/userGone';
import { toInstrument } from '@/data/users/contract/instruments';
import { useMe } from '@/data/users/MeContext';
import { useWorkUpdate } from '@/data/works/useWorkUpdate';
import { useWorkQuery } from '@/data/works/works';
import { useDraft } from '@/features/chat/public/useDraft';
import { IMG_ONBOARD } from '@/theme/pictures';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { returnToWork } from './returnToWork';
import { StepPage } from './StepPage';
import { WrittenSuccess } from './WrittenSuccess';

const LONGEST_QUESTION = 250;

export function WorkQuestionCreateScreen() {
  const { key, params } = useRoute<RouteProp<RootParams, 'WorkQuestionCreate'>>();
  const { songId } = params;
  const instrument = toInstrument(useMe().me.studioMedia[0]);
  const work = useWorkQuery({ args: { songId } }).data?.data;
  const { draft, change } = useDraft(`question.${songId}`);
  const { text: body, isSending } = draft;
  const [isAsked, setAsked] = useState(false);
  const { onAddSongQuestion, onVoteSongQuestion } = useWorkUpdate();
  const { onShowError } = useToasts();

  const submit = async () => {
    const isSameAccount = rememberAccount();
    change(() => ({ isSending: true }));
    const outcome = await onAddSongQuestion({ body, instrument }, songId);
    if (!isSameAccount()) return;
    change(({ text }) => ({ isSending: false, text: 'error' in outcome ? text : '' }));
    if ('error' in outcome) {
      onShowError(outcome.error);
      return;
    }
    setAsked(true);
    // The upvote bookmarks the question. If that fails, the question has still been asked.
    void onVoteSongQuestion(outcome.questionId, 1, songId);
  };

  return (
    <StepPage step={isAsked ? 1 : 0} work={work}>
      {isAsked ? (
        <WrittenSuccess
          picture={IMG_ONBOARD.MakeFriends}
          title="Great question!"
          body="It takes courage to put yourself out there and we applaud your dedication to your learning journey. We'll notify you when someone responds."
          buttonText="Sounds good"
          onPress={() => returnToWork(songId, key)}
        />
      ) : (
        <>
          <OKA.Text.H2>What's on your mind?</OKA.Text.H2>
          <OKA.Text.Body2 color="Stone">
            Ask a question or create a thoughtful prompt for the community.
          </OKA.Text.Body2>
          <OKA.Textfield
            // The page may have been opened again before the text was sent.
            key={isSending ? 'sending' : 'writing'}
            editable={!isSending}
            value={body}
            onChangeText={(text) => change(() => ({ text }))}
            maxChar={LONGEST_QUESTION}
            numberOfLines={5}
            placeholder="I'm wondering about..."
          />
          {body.trim() !== '' && (
            <OKA.Button.Primary isSmall disabled={isSending} onPress={submit}>
              Submit
            </OKA.Button.Primary>
          )}
        </>
      )}
    </StepPage>
  );
}
