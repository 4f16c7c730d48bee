import type { NewRecording } from '@/data/works/contract/Recording';
import { type ClipHost, ClipRecorder, type ClipState } from '@/features/studio/player/record/ClipRecorder';
import { ServiceError } from '@/platform/ServiceError';
import type { SoundRecording } from '@/platform/voice/Voice';

const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function open(changes: Partial<ClipHost> = {}) {
  const calls: string[] = [];
  let state: ClipState = { seconds: 0 };
  let mute: () => void = () => undefined;
  let created = 0;
  const host: ClipHost = {
    recordMicrophone(onMuted) {
      mute = onMuted;
      calls.push('record');
      return { finish: async () => Uint8Array.of(1), discard: () => void calls.push('discard') };
    },
    setUnderWay: (isUnderWay) => void calls.push(isUnderWay ? 'under way' : 'over'),
    notify: (isRecording) => void calls.push(isRecording ? 'notice' : 'no notice'),
    create: async () => ({ id: `clip-${++created}`, uploadUrl: 'there' }) as NewRecording,
    upload: async () => undefined,
    remove: async ({ id }) => {
      calls.push(`remove ${id}`);
      return 'written';
    },
    onChange: (next) => {
      state = next;
    },
    onSaved: ({ id }) => void calls.push(`saved ${id}`),
    onLost: (reason) => void calls.push(reason),
    ...changes,
  };
  const recorder = new ClipRecorder({ current: host });
  return { recorder, host, calls, read: () => state, mute: () => mute() };
}

test('a clip is recorded after the countdown, and saved automatically after 90 seconds', async () => {
  const { recorder, calls, read } = open();
  recorder.startCountdown();
  await pass(2900);
  expect([read().phase, calls]).toEqual(['countdown', []]);
  await pass(100);
  expect(read()).toEqual({ phase: 'recording', seconds: 0 });
  await pass(89_000);
  expect(read()).toEqual({ phase: 'recording', seconds: 89 });
  await pass(1000);
  expect(read()).toMatchObject({ phase: 'saved', clip: { id: 'clip-1' } });
  expect(calls).toEqual(['record', 'under way', 'notice', 'no notice', 'over', 'saved clip-1']);
});

test('cancelling prevents the recording, or discards it', async () => {
  const { recorder, calls, read } = open();
  recorder.startCountdown();
  recorder.cancel();
  await pass(5000);
  expect(calls).toEqual(['over']);
  recorder.startCountdown();
  await pass(5000);
  recorder.close();
  await pass(100_000);
  expect(calls.slice(1)).toEqual(['record', 'under way', 'notice', 'discard', 'no notice', 'over']);
  expect(read()).toEqual({ seconds: 0 });
});

test('a clip is saved when the microphone is muted, and nothing is recorded without a microphone', async () => {
  const { recorder, mute, read } = open();
  recorder.startCountdown();
  await pass(5000);
  mute();
  await pass();
  expect(read().phase).toBe('saved');

  const silent = open({ recordMicrophone: () => undefined });
  silent.recorder.startCountdown();
  await pass(3000);
  expect([silent.read(), silent.calls]).toEqual([{ seconds: 0 }, ['no-microphone', 'over']]);
});

test('a failed upload can be retried or given up, and its empty record is deleted', async () => {
  const { recorder, host, calls, read } = open();
  const fail = async () => {
    throw new Error('Upload failed with status code: 500');
  };
  host.upload = fail;
  const record = async () => {
    recorder.startCountdown();
    await pass(5000);
    calls.length = 0;
    void recorder.save();
    await pass();
  };
  await record();
  expect(read().phase).toBe('failed');
  host.upload = async () => undefined;
  // The first copy may have arrived, so there is no second one before it is deleted.
  const { remove } = host;
  host.remove = async () => 'failed';
  recorder.retry();
  await pass();
  expect([read().phase, calls]).toEqual(['failed', ['no notice']]);
  host.remove = remove;
  recorder.retry();
  await pass();
  expect(read()).toMatchObject({ phase: 'saved', clip: { id: 'clip-2' } });
  expect(calls).toEqual(['no notice', 'remove clip-1', 'over', 'saved clip-2']);

  recorder.cancel();
  host.upload = fail;
  await record();
  recorder.cancel();
  expect([read(), calls]).toEqual([{ seconds: 0 }, ['no notice', 'remove clip-3', 'over']]);
});

test('a recording whose file isn’t ready yet is kept, and one without sound is lost', async () => {
  const finish = jest.fn<ReturnType<SoundRecording['finish']>, []>();
  const discard = jest.fn();
  const { recorder, calls, read } = open({ recordMicrophone: () => ({ finish, discard }) });
  const record = async () => {
    recorder.startCountdown();
    await pass(5000);
    void recorder.save();
    await pass();
  };
  finish.mockRejectedValueOnce(new ServiceError('unavailable', 'No network'));
  await record();
  expect(read().phase).toBe('failed');
  finish.mockResolvedValueOnce(Uint8Array.of(1));
  recorder.retry();
  await pass();
  expect(read()).toMatchObject({ phase: 'saved', clip: { id: 'clip-1' } });

  recorder.cancel();
  expect(discard).not.toHaveBeenCalled();
  finish.mockRejectedValueOnce(new ServiceError('unavailable', 'No network'));
  await record();
  recorder.cancel();
  expect(discard).toHaveBeenCalledTimes(1);

  calls.length = 0;
  finish.mockRejectedValueOnce(new Error('The recording holds no sound.'));
  await record();
  expect([read(), calls]).toEqual([{ seconds: 0 }, ['under way', 'notice', 'no notice', 'no-sound', 'over']]);
});

test('a clip whose sheet was closed is still uploaded', async () => {
  const { recorder, host, calls } = open();
  let arrive: () => void = () => undefined;
  host.upload = () => new Promise<void>((resolve) => (arrive = resolve));
  recorder.startCountdown();
  await pass(5000);
  void recorder.save();
  await pass();
  recorder.close();
  arrive();
  await pass();
  expect(calls.slice(-2)).toEqual(['over', 'saved clip-1']);
});
