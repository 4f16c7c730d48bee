/*
 * Opens a voice connection when the caller mounts or the studio id changes, and leaves it on
 * cleanup. The connection sits in a ref shared by the later effects and the returned callbacks,
 * while microphone and error news go into state. The effects run in the order written, so the
 * connection exists before the break state or an end is passed on to it.
 */
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { type ConnectionError, judgeSound } from '../connectionError';
import { useStudioEngine } from '../StudioEngineContext';
import type { VoiceConnection } from '../VoiceConnection';

interface Options {
  token: string;
  studio: Pick<StudioRecord, 'id' | 'authorId'> & Partial<Pick<StudioRecord, 'timeBreaked' | 'isEnded'>>;
  /** Only listens, whoever plays. */
  isPreview?: boolean;
}

/** This device's sound in one studio, from the caller's beginning to its end. */
export function useConnectAgora({ token, studio, isPreview = false }: Options) {
  const { engine } = useStudioEngine();
  const [isAudio, setIsAudio] = useState(true);
  const [error, setError] = useState<ConnectionError>();
  const connection = useRef<VoiceConnection>(undefined);
  const { id, isEnded = false } = studio;
  const isOnBreak = Boolean(studio.timeBreaked);

  // An effect event reads the token, studio and preview flag of the latest render without making
  // them reasons to reconnect.
  const connect = useEffectEvent((studioId: string) =>
    engine.connectVoice({ ...studio, id: studioId }, token, {
      isPreview,
      onMicrophone: setIsAudio,
      // The updater form judges the news against the error held at that moment, so a backend error
      // set meanwhile isn't wiped by good news of the sound.
      onError: (news) => setError((current) => judgeSound(news, current)),
    }),
  );
  useEffect(() => {
    // Cleanup leaves the connection made here, not whatever the ref holds by then.
    const made = connect(id);
    connection.current = made;
    return made.leaveChannel;
  }, [id]);

  useEffect(() => connection.current?.setOnBreak(isOnBreak), [isOnBreak]);

  const leaveChannel = useCallback(() => connection.current?.leaveChannel(), []);
  useEffect(() => {
    if (isEnded) leaveChannel();
  }, [isEnded, leaveChannel]);

  const reconnectChannel = useCallback(() => connection.current?.reconnectChannel(), []);
  return { isAudio, setIsAudio, error, setError, reconnectChannel, leaveChannel };
}
