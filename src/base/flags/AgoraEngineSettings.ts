/** Settings of the voice engine, which a remote flag can change. */
export interface AgoraEngineSettings {
  quality: string;
  isVoiceBeautifierEnabled: boolean;
  /** Milliseconds between volume reports. */
  volumeIndicationInterval: number;
}

export const DEFAULT_AGORA_ENGINE_SETTINGS: AgoraEngineSettings = {
  quality: 'AudioProfileMusicHighQualityStereo',
  isVoiceBeautifierEnabled: true,
  volumeIndicationInterval: 1000,
};

export const AUDIO_PROFILES: readonly string[] = [
  'AudioProfileDefault',
  'AudioProfileSpeechStandard',
  'AudioProfileMusicStandard',
  'AudioProfileMusicStandardStereo',
  'AudioProfileMusicHighQuality',
  'AudioProfileMusicHighQualityStereo',
];
