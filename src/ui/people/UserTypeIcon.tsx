import { memo } from 'react';
import { IMG_ICON } from '@/theme/IMG_ICON';
import { ImageBasic } from '@/ui/pictures/ImageBasic';
import { ImageSvg } from '@/ui/pictures/ImageSvg';
import type { UserSummary } from './UserSummary';

type Props = { user: Pick<UserSummary, 'isTeacher' | 'isFellow'>; xs?: boolean; xxs?: boolean };

/** The badge of a teacher or a fellow. */
export const UserTypeIcon = memo(function UserTypeIcon({ user, xs, xxs }: Props) {
  if (user.isTeacher) {
    const size = { xxs: xxs && !xs, xs: xs && !xxs, small: !xs && !xxs };
    return (
      <ImageSvg
        role="img"
        aria-label="Teacher"
        icon={xs || xxs ? 'UserType_XS' : 'UserType_S'}
        color="Ocean"
        {...size}
      />
    );
  }
  if (!user.isFellow) return null;
  const width = xxs ? 12 : xs ? 20 : 24;
  return (
    <ImageBasic
      role="img"
      aria-label="Fellow"
      asset={{ uri: IMG_ICON.VirelFellowBadge }}
      width={width}
      height={width}
    />
  );
});
