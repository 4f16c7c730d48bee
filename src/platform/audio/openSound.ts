import { createAudioPlayer } from 'expo-audio';
import { notePlaying } from './playingSounds';

/** Times are in seconds. `duration` is 0 if the file doesn't state its length. */
export interface SoundStatus {
  isPlaying: boolean;
  position: number;
  duration: number;
}

export interface Sound {
  play(): void;
  pause(): void;
  close(): void;
}

/** Loads a sound without playing it. The first status means that it is ready. It rewinds at its end. */
export function openSound(address: string, onStatus: (status: SoundStatus) => void): Sound {
  const player = createAudioPlayer({ uri: address }, { updateInterval: 250 });
  const subscription = player.addListener('playbackStatusUpdate', (status) => {
    if (!status.isLoaded) return;
    const isOver = status.didJustFinish;
    if (isOver) {
      player.pause();
      void player.seekTo(0);
    }
    const isPlaying = status.playing && !isOver;
    notePlaying(player, isPlaying);
    onStatus({
      isPlaying,
      position: isOver ? 0 : status.currentTime,
      duration: Number.isFinite(status.duration) ? status.duration : 0,
    });
  });
  return {
    play: () => player.play(),
    pause: () => player.pause(),
    close: () => {
      subscription.remove();
      notePlaying(player, false);
      player.pause();
      player.remove();
    },
  };
}
