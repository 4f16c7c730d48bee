import type { AnimationItem } from 'lottie-web';
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import type { LottieProps } from './Lottie';

export function Lottie({ source, width, height, loop = true, onDone, style }: LottieProps) {
  const container = useRef<HTMLDivElement>(null);
  const finish = useEffectEvent(() => onDone?.());

  useEffect(() => {
    let player: AnimationItem | undefined;
    let isGone = false;
    // Otherwise, the animations of covered pages would go on changing the document with every frame.
    const sight = new IntersectionObserver((changes) =>
      player?.[changes.at(-1)?.isIntersecting ? 'play' : 'pause'](),
    );
    void loadPlayer().then((lottie) => {
      if (isGone || !lottie || !container.current) return;
      player = lottie.loadAnimation({
        container: container.current,
        renderer: 'svg',
        autoplay: true,
        loop,
        animationData: structuredClone(source), // the player modifies it
      });
      player.addEventListener('complete', () => finish());
      if (loop) sight.observe(container.current);
    });
    return () => {
      isGone = true;
      sight.disconnect();
      player?.destroy();
    };
  }, [source, loop]);

  return (
    <View style={[{ width, height }, style]}>
      <div aria-hidden ref={container} style={{ width: '100%', height: '100%' }} />
    </View>
  );
}

/** Undefined if the download fails; the page then shows no animation. */
async function loadPlayer() {
  try {
    const player = await import('lottie-web/build/player/lottie_light');
    return player.default;
  } catch {
    return undefined;
  }
}
