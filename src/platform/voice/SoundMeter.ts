/** Two thirds of a second, so that a short note between two readings still counts. */
const SAMPLES = 32_768;

/** Measures the sound on this device, and plays recordings. */
export class SoundMeter {
  private readonly context = new AudioContext();
  private readonly analyser = this.context.createAnalyser();
  private readonly speaker = this.context.createGain();
  private readonly samples = new Float32Array(SAMPLES);
  private source: AudioNode | undefined;

  constructor() {
    this.analyser.fftSize = SAMPLES;
    this.speaker.connect(this.context.destination);
  }

  /** Measures this stream from now on, or nothing without one. */
  follow(stream?: MediaStream): void {
    this.take(stream && this.context.createMediaStreamSource(stream));
  }

  /** All listeners hear the same position of the recording, whenever they joined. */
  async play(address: string, isWanted: () => boolean): Promise<void> {
    const response = await fetch(address);
    if (!response.ok || !isWanted()) return;
    const buffer = await this.context.decodeAudioData(await response.arrayBuffer());
    if (!isWanted()) return;
    const source = this.context.createBufferSource();
    source.buffer = buffer;
    source.loop = true;
    source.connect(this.speaker);
    source.start(0, (Date.now() / 1000) % buffer.duration);
    this.take(source);
  }

  muteSpeaker(isMuted: boolean): void {
    this.speaker.gain.value = isMuted ? 0 : 1;
  }

  /** From 0 to 255; the root gives quiet playing more of the scale. Undefined until the browser allows sound. */
  read(): number | undefined {
    if (this.context.state !== 'running') return undefined;
    this.analyser.getFloatTimeDomainData(this.samples);
    let power = 0;
    for (const sample of this.samples) power += sample * sample;
    return Math.min(255, Math.round(255 * (power / SAMPLES) ** 0.25));
  }

  /** Browsers allow sound only after a user gesture. */
  wake(): void {
    if (this.context.state === 'suspended') void this.context.resume();
  }

  close(): void {
    this.take(undefined);
    void this.context.close();
  }

  private take(source: AudioNode | undefined) {
    this.source?.disconnect();
    this.source = source;
    source?.connect(this.analyser);
  }
}
