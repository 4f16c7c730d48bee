import { useState } from 'react';
import { useChallengeQuery } from '@/data/challenges/challengeRecord';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioIsMine } from '@/data/studios/useStudioIsMine';
import { formatNumberToString } from '@/format/numbers';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

const PICTURE = 2 * Space.XXXXXL;

/** Explains that the practice in this studio counts towards a challenge. */
export function ChallengeInfo({ studio }: { studio: StudioRecord }) {
  const { data: challenge } = useChallengeQuery(studio.challengeId);
  const [isOpen, setIsOpen] = useState(false);
  const isMine = useStudioIsMine(studio);
  if (!challenge) return null;
  const text = isMine
    ? 'Your practice time in this studio is contributing to the challenge. '
    : `${studio.author?.name || 'The player'} is participating in this challenge, and their practice time in this studio is contributing to the challenge goal.`;
  return (
    <>
      <OKA.Svg
        icon="Shield"
        color="Pebble"
        aria-label="View challenge information"
        accessibilityHint="Activate to view details about this challenge"
        onPress={() => setIsOpen(true)}
      />
      <OKA.Sheet.Base
        isDark
        center
        modalVisible={isOpen}
        setModalVisible={setIsOpen}
        buttonText="Got it"
        onPress={() => setIsOpen(false)}
      >
        <OKA.Image asset={{ uri: challenge.avatarUrl }} width={PICTURE} height={PICTURE} />
        <OKA.Space.M />
        <OKA.Text.H3 role="heading" center white>
          {isMine ? 'Keep up the great work!' : challenge.name}
        </OKA.Text.H3>
        <OKA.Space.XS />
        <OKA.Text.H5 white>{`${formatNumberToString(challenge.totalXp ?? 0)} XP`}</OKA.Text.H5>
        <OKA.Space.XS />
        <OKA.Text.Body2 center color="Gravity">
          {text}
        </OKA.Text.Body2>
        <OKA.Space.M />
      </OKA.Sheet.Base>
    </>
  );
}
