import { useState } from 'react';
import { DIM_WIDTH, PAGE_HEIGHT } from '@/base/screen';
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { ImageAction } from '@/features/onboarding/ImageAction';
import { OnboardPage, StepCenter } from '@/features/onboarding/OnboardPage';
import { Textstack } from '@/features/onboarding/Textstack';
import { useInvitationStore } from '@/features/onboarding/useInvitationStore';
import { useOnboardingNavigateNext } from '@/features/onboarding/useOnboardingNavigateNext';
import { announce } from '@/platform/announcements/announce';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { IMG_ONBOARD } from '@/theme/pictures';
import { OKA } from '@/ui/OKA';
import { QuestionPage } from './QuestionPage';

const MIN_AGE = 13;
const REFUSAL = {
  title: "Sorry, we can't sign you up",
  body: `You must be at least ${MIN_AGE} years old to create an account on Virel.`,
};

export function OnboardAge() {
  const onNext = useOnboardingNavigateNext();
  const updateInvitation = useInvitationStore((store) => store.updateInvitation);
  const [text, setText] = useState('');
  const [isTooYoung, setTooYoung] = useState(false);
  const age = Number(text);

  const onSubmit = () => {
    if (!age) return;
    dismissKeyboard();
    updateInvitation(age, 'age');
    if (age >= MIN_AGE) return onNext();
    track(TRK_ONBOARD.SignupAgeError);
    setTooYoung(true);
    announce(`${REFUSAL.title}. ${REFUSAL.body}`);
  };

  if (isTooYoung) return <OnboardActionTemplate icon="Lock" {...REFUSAL} />;
  return (
    <QuestionPage question="How old are you?" isInactive={!age} onSubmit={onSubmit}>
      <OKA.Textfield
        autoFocus
        placeholder="Your age"
        keyboardType="phone-pad"
        value={text}
        onChangeText={setText}
        onSubmitEditing={onSubmit}
      />
    </QuestionPage>
  );
}

interface OnboardActionTemplateProps {
  icon: IconName;
  title: string;
  body: string;
}

const OnboardActionTemplate = ({ icon, title, body }: OnboardActionTemplateProps) => (
  <OnboardPage>
    <OKA.ImageMask uri={IMG_ONBOARD.Background} width={DIM_WIDTH} height={PAGE_HEIGHT} zIndex={0} />
    <StepCenter>
      <OKA.Box center full>
        <ImageAction icon={icon} />
        <OKA.Space.L />
        <Textstack center fontSize="H2" title={title} body={body} />
      </OKA.Box>
    </StepCenter>
  </OnboardPage>
);
