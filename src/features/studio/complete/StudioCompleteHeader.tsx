import { View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { StudioFollowButton } from '@/features/studio/complete/public/StudioFollowButton';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { getSpokenName } from '@/ui/people/UserName';

interface Props {
  studio: StudioRecord;
  title: string;
  subtitle?: string;
  isDark?: boolean;
  center?: boolean;
}

export function StudioCompleteHeader({ studio, title, subtitle, isDark, center }: Props) {
  const { author } = studio;
  const openProfile = author?.uid ? () => goTo('Profile', { userId: author.uid }) : undefined;
  return (
    <View style={{ alignItems: center ? 'center' : 'flex-start' }}>
      <View style={{ flexDirection: 'row', alignItems: 'flex-end', gap: Space.S }}>
        <OKA.Avatar
          aria-label={author && `Profile of ${getSpokenName(author)}`}
          uri={author?.isRedacted ? IMG_SYSTEM.Redacted : author?.avatarUrl}
          width={Width.ImageXL}
          isDark={isDark}
          onPress={openProfile}
        />
        <StudioFollowButton studio={studio} />
      </View>
      <OKA.Space.M />
      <OKA.Text.H1 white={isDark} center={center}>
        {title}
      </OKA.Text.H1>
      {subtitle ? (
        <>
          <OKA.Space.XS />
          <OKA.Text.Body1 center color={isDark ? 'Gravity' : 'Pebble'}>
            {subtitle}
          </OKA.Text.Body1>
        </>
      ) : null}
    </View>
  );
}
