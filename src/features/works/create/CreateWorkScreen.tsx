import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { removeRoute } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { noop } from '@/base/noop';
import { WorkType } from '@/data/works/contract/WorkType';
import { useAddToMySongsMutation } from '@/data/works/userSongs';
import { showNotSaved } from '@/ui/notices/failedWrites';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { StepPage } from './StepPage';

type OwnType = WorkType.Music | WorkType.Technique;

/** Techniques have this name in place of a composer. */
const TECHNIQUE_COMPOSER = 'General Technique';
const LONGEST_NAME = 45;
const LONGEST_COMPOSER = 25;

/** Creates a private piece or technique, which only this user can play. */
export function CreateWorkScreen() {
  const { key, params } = useRoute<RouteProp<RootParams, 'CreateWork'>>();
  const wanted = params?._workType ?? WorkType.Unknown;
  const [workType, setWorkType] = useState<OwnType>(
    wanted === WorkType.Technique ? WorkType.Technique : WorkType.Music,
  );
  const [hasType, setHasType] = useState(wanted > WorkType.Unknown);
  const { onShowToast } = useToasts();
  const adding = useAddToMySongsMutation({
    onSuccess: () => {
      removeRoute(key);
      onShowToast('Added to your personal library.');
    },
    onError: () => showNotSaved(),
  });
  return (
    <StepPage
      step={hasType ? 1 : 0}
      onBack={hasType && wanted === WorkType.Unknown ? () => setHasType(false) : undefined}
    >
      {hasType ? (
        <CreateWorkDetails
          workType={workType}
          isSending={adding.isPending}
          onSubmit={(name, composer) =>
            adding.mutateAsync({ name, composer, songType: workType }).then(noop, noop)
          }
        />
      ) : (
        <CreateWorkType
          workType={workType}
          onChoose={(type) => {
            setWorkType(type);
            setHasType(true);
          }}
        />
      )}
    </StepPage>
  );
}

const TYPES = [
  { type: WorkType.Music, label: 'Piece' },
  { type: WorkType.Technique, label: 'Technique' },
] as const;

const CreateWorkType = ({ workType, onChoose }: { workType: OwnType; onChoose: (type: OwnType) => void }) => (
  <>
    <OKA.Text.H2>Create a work</OKA.Text.H2>
    <OKA.Text.Body2 color="Pebble">
      Can't find your piece or technique? Create one here for your private library.
    </OKA.Text.Body2>
    {TYPES.map(({ type, label }) => (
      <OKA.Box
        key={type}
        full
        borderRadius="M"
        backgroundColor="Vapor"
        borderColor={type === workType ? 'Carbon' : 'Vapor'}
        onPress={() => onChoose(type)}
      >
        <OKA.Text.H5>{label}</OKA.Text.H5>
      </OKA.Box>
    ))}
  </>
);

interface DetailsProps {
  workType: OwnType;
  isSending: boolean;
  onSubmit: (name: string, composer: string) => Promise<void>;
}

function CreateWorkDetails({ workType, isSending, onSubmit }: DetailsProps) {
  const isPiece = workType === WorkType.Music;
  const [name, setName] = useState('');
  const [composer, setComposer] = useState(isPiece ? '' : TECHNIQUE_COMPOSER);
  return (
    <>
      <OKA.Text.H2>{isPiece ? 'Add custom music' : 'Add custom technique'}</OKA.Text.H2>
      <OKA.Text.Body2 color="Pebble">
        {`Add a ${isPiece ? 'piece or song' : 'technique'} to your personal library. Listeners can see it when you play it, but cannot use it. `}
      </OKA.Text.Body2>
      {isPiece && (
        <>
          <OKA.Text.H5>Full name of composer</OKA.Text.H5>
          <OKA.Textfield
            aria-label="Full name of composer"
            value={composer}
            onChangeText={setComposer}
            maxChar={LONGEST_COMPOSER}
            placeholder="Anselm Torvik"
          />
        </>
      )}
      <OKA.Text.H5>{`Full title of ${isPiece ? 'piece' : 'technique'}`}</OKA.Text.H5>
      {isPiece && (
        <OKA.Text.Desc1 color="Pebble">
          Please include form (symphony, sonata, etc.), key signature, opus number, and movement structure
          where relevant, eg. String Quartet in F Major, Op. 59, No. 1
        </OKA.Text.Desc1>
      )}
      <OKA.Textfield
        aria-label={`Full title of ${isPiece ? 'piece' : 'technique'}`}
        value={name}
        onChangeText={setName}
        maxChar={LONGEST_NAME}
      />
      <OKA.Button.Primary
        disabled={isSending || !name.trim() || !composer.trim()}
        onPress={() => onSubmit(name.trim(), composer.trim())}
      >
        Submit
      </OKA.Button.Primary>
    </>
  );
}
