import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { handleError } from '@/base/handleError';
import { services } from '@/base/services';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import {
  invalidateRecordingLists,
  postCreateRecording,
  uploadRecording,
  useRecordingUpdate,
} from '@/data/works/recordings';
import { useConnectAgora, usePlayedStudio } from '@/features/studio/engine/public/studioHooks';
import { showAlert } from '@/platform/alerts/showAlert';
import { useToasts } from '@/ui/notices/useToasts';
import { type ClipHost, ClipRecorder, NO_CLIP } from './ClipRecorder';

const NOTICE = {
  id: 'recording',
  channel: 'recording',
  title: 'Recording in progress',
  body: 'Audio is being recorded...',
  isSticky: true,
} as const;

const notify = (isRecording: boolean) => {
  const { notifications } = services();
  const done = isRecording ? notifications.schedule(NOTICE) : notifications.dismissAll();
  done.catch(handleError);
};

/** Records audio clips in the user's own studio. */
export function useStudioRecord(studio?: StudioRecord, nowPlayingSong?: SongMinRecord) {
  const queryClient = useQueryClient();
  const played = usePlayedStudio();
  const { isAudio } = useConnectAgora();
  const { onDeleteRecording } = useRecordingUpdate();
  const { onShowError } = useToasts();
  const [state, setState] = useState(NO_CLIP);

  const { id: studioId = '', tag = '' } = studio ?? {};
  const songId = nowPlayingSong?.id ?? '';
  const host: ClipHost = {
    recordMicrophone: played.recordMicrophone,
    setUnderWay: played.setClipUnderWay,
    notify,
    create: () => postCreateRecording(studioId, tag, [], songId),
    upload: uploadRecording,
    remove: onDeleteRecording,
    onChange: setState,
    onSaved: (clip) => invalidateRecordingLists(queryClient, clip),
    onLost(reason) {
      if (reason === 'no-microphone' && !isAudio)
        showAlert('Please grant audio permissions to start recording');
      else if (reason === 'no-microphone') onShowError('Unable to start recording. Please try again.', true);
      else onShowError('Unable to save your clip.', true);
    },
  };
  const latest = useRef(host);
  useEffect(() => {
    latest.current = host;
  });
  const [recorder] = useState(() => new ClipRecorder(latest));
  useEffect(() => () => recorder.close(), [recorder]);

  return {
    ...state,
    startRecording() {
      if (services().voice.isRecordingUnsupported)
        onShowError('This browser can’t record clips. Please try another one.', true);
      else recorder.startCountdown();
    },
    saveRecording: recorder.save,
    retrySaving: recorder.retry,
    stopRecording: recorder.cancel,
  };
}
