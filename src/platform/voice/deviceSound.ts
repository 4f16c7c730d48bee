import { type CallSound, type DeviceSound, NO_INPUT_LEVEL } from './CallSound';

const ignore = () => undefined;

const SILENT_CALL: CallSound = {
  setMuted: ignore,
  muteSpeaker: ignore,
  offerTo: ignore,
  receive: ignore,
  drop: ignore,
  playClip: ignore,
  readLevel: () => NO_INPUT_LEVEL,
  recordMicrophone: ignore,
  close: ignore,
};

/** A phone sends and receives sound only through the hosted voice service; without it, calls are silent. */
export const deviceSound: DeviceSound = {
  requestMicrophone: async () => true,
  openCall: () => SILENT_CALL,
};
