import { IMG_SHARE } from '@/theme/IMG_SHARE';
import { paths } from './paths';
import { sharing } from './sharing';

export const useBranchLinkProfile = (user: { uid: string; name: string; avatarUrl?: string }) =>
  sharing({
    path: paths.profile({ userId: user.uid }),
    title: `${user.name} | Virel`,
    description: `Check out ${user.name} on Virel.`,
    imageUrl: user.avatarUrl || IMG_SHARE.VirelBanner,
    feature: 'ProfileScreen',
    metadata: { userId: user.uid },
  });
