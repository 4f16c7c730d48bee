import { IMG_SYSTEM } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

/** Height of the picture behind the header of a group, a challenge or a quest. */
const NAV_GROUP_HEIGHT = Space.XXXL + Space.L;

/** A faded picture behind a header. Its parent needs a `zIndex` of its own. */
export function ImageCover({ avatarUrl, isLarge }: { avatarUrl: string; isLarge?: boolean }) {
  const size = { width: Width.Screen, height: NAV_GROUP_HEIGHT + (isLarge ? Space.XXXXL : 0) };
  return (
    <>
      {avatarUrl !== '' && <OKA.ImageMask cover uri={avatarUrl} {...size} style={{ opacity: 0.18 }} />}
      <OKA.ImageMask uri={IMG_SYSTEM.PhotoBlur} {...size} />
    </>
  );
}
