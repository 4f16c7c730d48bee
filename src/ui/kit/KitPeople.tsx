import { noop } from '@/base/noop';
import { CommonUser } from '@/ui/people/CommonUser';
import { InviteeRow } from '@/ui/people/InviteeRow';
import { UserName } from '@/ui/people/UserName';
import type { UserSummary } from '@/ui/people/UserSummary';
import { type KitSectionProps, LONG_TEXT, Sample } from './Sample';

const YEAR = 365.25 * 24 * 3600_000;
const selma: UserSummary = { uid: 'selma', name: 'Selma Brandt', avatarUrl: '/pictures/people/selma.svg' };
const everyMark: UserSummary = {
  ...selma,
  isTeacher: true,
  isFellow: true,
  createdAt: new Date(Date.now() - 4 * YEAR),
};
const sizes = ['XXS', 'XS', 'S', 'M', 'L', 'LL', 'XL', undefined] as const;

export function KitPeople({ isDark }: KitSectionProps) {
  return (
    <>
      {sizes.map((size) => (
        <Sample key={size ?? 'none'} name={`Size ${size ?? 'not given'}`}>
          <CommonUser user={selma} size={size} footer="@selma" isDark={isDark} />
        </Sample>
      ))}
      <Sample name="With everything, long">
        <CommonUser
          user={{ ...everyMark, name: LONG_TEXT, reaction: '👏' }}
          size="M"
          footer={LONG_TEXT}
          label="admin"
          timeCreated={new Date(Date.now() - 3 * 3600_000)}
          rank={1204}
          isActive
          withReaction
          isDark={isDark}
        />
      </Sample>
      <Sample name="To be invited">
        <CommonUser user={{ uid: 'x', name: 'Mei' }} size="M" onPressButton={() => {}} isDark={isDark} />
      </Sample>
      <Sample isLight name="To be chosen">
        <InviteeRow isInvited invitee={{ ...selma, username: 'selma' }} onPress={noop} />
      </Sample>
      <Sample name="Hidden from the viewer">
        <CommonUser user={{ ...selma, isRedacted: true }} size="M" footer="@selma" isDark={isDark} />
      </Sample>
      <Sample name="Names with marks">
        <UserName start isNew user={everyMark} size="H2" isDark={isDark} />
        <UserName start user={{ name: 'Kwame', isFellow: true }} size="H5" isDark={isDark} />
        <UserName center user={everyMark} size="H5" isDark={isDark} />
      </Sample>
    </>
  );
}
