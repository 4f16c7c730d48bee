import type { ReactNode } from 'react';
import type { ColorName } from '@/theme/Colors';
import { Space, type SpaceSize } from '@/theme/Space';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { LayoutScreen } from '@/ui/layout/LayoutScreen';
import { NavTop, type NavTopProps } from '@/ui/layout/NavTop';
import { useScrolledPast } from '@/ui/layout/useScrolledPast';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';
import { LayoutList, type LayoutListProps } from './LayoutList';

type NavListScreenProps<Item> = LayoutListProps<Item> &
  Pick<
    NavTopProps,
    | 'label'
    | 'onPressLabel'
    | 'icon'
    | 'icon2'
    | 'iconAlertCount'
    | 'onPressLabel2'
    | 'iconLeft'
    | 'hideBack'
    | 'rightAccessory'
    | 'isDark'
  > & {
    backgroundColor?: ColorName;
    padding?: SpaceSize;
    /** Shown instead of the list. */
    loadingAnimation?: ReactNode;
  };

/** A list with a large title that moves into the top bar once the list has scrolled. */
export function NavListScreen<Item>({
  title,
  label,
  onPressLabel,
  icon,
  icon2,
  iconAlertCount,
  onPressLabel2,
  iconLeft,
  hideBack,
  rightAccessory,
  isDark,
  backgroundColor,
  padding = 'M',
  numColumns = 1,
  loadingAnimation,
  ...list
}: NavListScreenProps<Item>) {
  const { isPast, handleScroll } = useScrolledPast(Space.XL + Space.XXXS);
  const header = (
    <LayoutBox padding="M" paddingTop="None" paddingLeft={padding === 'None' ? 'M' : 'None'}>
      <OKAText.H1 white={isDark}>{title}</OKAText.H1>
      {numColumns > 1 && <OKASpacer.S />}
    </LayoutBox>
  );

  return (
    <LayoutScreen backgroundColor={backgroundColor}>
      <NavTop
        title={title}
        isSmall={isPast}
        isDark={isDark}
        backgroundColor={backgroundColor}
        label={label}
        onPressLabel={onPressLabel}
        icon={icon}
        icon2={icon2}
        iconAlertCount={iconAlertCount}
        onPressLabel2={onPressLabel2}
        iconLeft={iconLeft}
        hideBack={hideBack}
        rightAccessory={rightAccessory}
      />
      {loadingAnimation ? (
        <LayoutBox full>
          <OKASpacer.XXXXXL />
          {loadingAnimation}
        </LayoutBox>
      ) : (
        <LayoutScreen floating backgroundColor={backgroundColor}>
          <LayoutList
            bounces
            isDark={isDark}
            withNavPadding
            // Around the rows, not the list, which would clip the touch areas at its edges.
            contentContainerStyle={{ paddingHorizontal: Space[padding] }}
            numColumns={numColumns}
            ListHeaderComponent={header}
            onScroll={handleScroll}
            {...list}
          />
        </LayoutScreen>
      )}
    </LayoutScreen>
  );
}
