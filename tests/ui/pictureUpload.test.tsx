import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import { pickPhoto } from '@/platform/photos/pickPhoto';
import { useToastStore } from '@/ui/notices/toasts';
import { usePictureUpload } from '@/ui/pictures/usePictureUpload';

jest.mock('@/platform/photos/pickPhoto', () => ({ pickPhoto: jest.fn() }));
const pick = jest.mocked(pickPhoto);

/** Uploads that end when the test says so, with or without a URL. */
function startForm(stored: string) {
  const uploads: ((address?: string) => void)[] = [];
  const { result } = renderHook(() => {
    const [picture, setPicture] = useState(stored);
    return {
      picture,
      ...usePictureUpload({
        picture,
        setPicture,
        shape: { width: 200, height: 200 },
        upload: (_, onUploaded) =>
          new Promise<void>((resolve) => {
            uploads.push((address) => {
              if (address) onUploaded(address);
              resolve();
            });
          }),
      }),
    };
  });
  return {
    picture: () => result.current.picture,
    clear: () => act(() => result.current.clearPicture()),
    choose: () => act(async () => void result.current.choosePicture()),
    finish: (index: number, address?: string) => act(async () => uploads[index]?.(address)),
  };
}

beforeEach(() => {
  pick.mockResolvedValue({ outcome: 'picked', uri: 'file://photo' });
  useToastStore.setState({ toasts: [] });
});

it('shows that a picture is uploading, then the picture itself, or the previous one after a failure', async () => {
  const form = startForm('old');
  await form.choose();
  expect(form.picture()).toBe('loading');
  await form.finish(0, 'new');
  expect(form.picture()).toBe('new');

  await form.choose();
  await form.finish(1);
  expect(form.picture()).toBe('new');
  expect(useToastStore.getState().toasts).toMatchObject([{ isError: true }]);
});

it('ignores a picture that was cleared or replaced while uploading', async () => {
  const form = startForm('old');
  await form.choose();
  await form.clear();
  await form.finish(0, 'cleared');
  expect(form.picture()).toBe('');

  await form.choose();
  await form.choose();
  await form.finish(1, 'replaced');
  expect(form.picture()).toBe('loading');
  await form.finish(2);
  expect(form.picture()).toBe('');
});

it.each(['cancelled', 'refused', 'failed'] as const)(
  'keeps the picture when picking is %s',
  async (outcome) => {
    pick.mockResolvedValue({ outcome });
    const form = startForm('old');
    await form.choose();
    expect(form.picture()).toBe('old');
  },
);
