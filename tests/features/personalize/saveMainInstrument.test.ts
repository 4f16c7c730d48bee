import { userDefault } from '@/data/users/contract/MeRecord';
import { saveMainInstrument } from '@/features/personalize/instrument/saveMainInstrument';
import { startData } from '../../data/support/startData';

test('the chosen instrument comes first, and the others keep their order', async () => {
  const { cachedMe, queryClient, store } = startData({ 'users/me': { studioMedia: ['violin', 'viola'] } });
  const choose = async (instrument: 'cello' | 'viola') => {
    await saveMainInstrument(queryClient, { ...userDefault, uid: 'me' }, instrument);
    const { studioMedia, vectorAvatar } = store.get('users/me') ?? {};
    expect(cachedMe()?.studioMedia).toEqual([instrument]);
    return [studioMedia, (vectorAvatar as string[])[1]];
  };
  await expect(choose('cello')).resolves.toEqual([['cello', 'violin', 'viola'], 'cello']);
  await expect(choose('viola')).resolves.toEqual([['viola', 'cello', 'violin'], 'viola']);
});
