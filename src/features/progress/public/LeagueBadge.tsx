/*
 * Shows a user's league as a small pill that opens a sheet with the details. Name, picture and
 * sentence are worked out once, before rendering, so the pill and the sheet agree. The only state
 * is whether the sheet is open.
 */
import { useState } from 'react';
import { formatRankToString } from '@/data/progress/contract/leagues';
import type { ColorName } from '@/theme/Colors';
import { IMG_LEAGUES } from '@/theme/pictures';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

interface Props {
  user: { name?: string; rank?: number; rankMax?: number; isOptOutLeague?: boolean };
  backgroundColor?: ColorName;
}

export function LeagueBadge({ user, backgroundColor = 'White' }: Props) {
  // The defaults replace undefined fields, so an incomplete user still renders: without a name the
  // sentence is about "Player", and without a `rankMax` the row with the highest rank is left out.
  const { name = 'Player', rank = 0, rankMax = 0, isOptOutLeague } = user;
  const [isOpen, setOpen] = useState(false);
  // Opting out overrides the rank here and in the two lines below, so a user with a rank of 3 who
  // has opted out is shown in Zen Mode. Their highest rank still appears in the sheet.
  const league = isOptOutLeague ? 'Zen Mode' : formatRankToString(rank);
  const picture = isOptOutLeague ? IMG_LEAGUES.ZenMode : IMG_LEAGUES.gem(rank);
  // Completes the sentence "… is currently in", so each variant has to bring its own article and
  // full stop.
  const state = isOptOutLeague ? 'Zen Mode and taking a break from Leagues.' : `the ${league} League.`;
  return (
    <>
      <OKA.PillIconLabel
        aria-label={isOptOutLeague ? league : `${league} league`}
        icon={{ uri: picture, width: Width.ImageXXXXS, height: Width.ImageXXXXS }}
        label={league}
        fontType="Overline"
        backgroundColor={backgroundColor}
        paddingLeft="S"
        paddingRight="S"
        onPress={() => setOpen(true)}
      />
      <OKA.Sheet.Base center modalVisible={isOpen} setModalVisible={setOpen}>
        <OKA.Image asset={{ uri: picture }} width={Width.ImageXXL} height={Width.ImageXXL} />
        <OKA.Space.M />
        <OKA.Text.H2 center>{league}</OKA.Text.H2>
        <OKA.Space.S />
        <OKA.Text.Body1 center>{`${name} is currently in ${state}`}</OKA.Text.Body1>
        <OKA.Space.L />
        {rankMax > 0 && (
          <OKA.Box
            row
            center
            padding="XS"
            paddingLeft="M"
            paddingRight="M"
            gap="XS"
            borderRadius="Round"
            backgroundColor="Paper"
          >
            <OKA.Text.Desc1>Highest rank:</OKA.Text.Desc1>
            <OKA.Image
              asset={{ uri: IMG_LEAGUES.gem(rankMax) }}
              width={Width.ImageXXXS}
              height={Width.ImageXXXS}
            />
            <OKA.Text.Desc1 bold>{formatRankToString(rankMax)}</OKA.Text.Desc1>
          </OKA.Box>
        )}
        <OKA.Space.M />
      </OKA.Sheet.Base>
    </>
  );
}
