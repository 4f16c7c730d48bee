import { ButtonBasic, type ButtonBasicProps } from '@/ui/controls/ButtonBasic';

type OKAButtonProps = Omit<ButtonBasicProps, 'buttonType'> &
  Partial<Pick<ButtonBasicProps, 'buttonType'>> & { isDark?: boolean };

const Primary = ({ isDark, ...button }: OKAButtonProps) => (
  <ButtonBasic buttonType={isDark ? 'PrimaryDark' : 'Primary'} {...button} />
);

const Secondary = ({ isDark, ...button }: OKAButtonProps) => (
  <ButtonBasic buttonType={isDark ? 'SecondaryDark' : 'Secondary'} {...button} />
);

const Tertiary = ({ isDark, ...button }: OKAButtonProps) => (
  <ButtonBasic buttonType={isDark ? 'TertiaryDark' : 'Tertiary'} {...button} />
);

/** On dark surfaces pass `isDark`. The names ending in "Dark" are the same components. */
export const OKAButton = {
  Primary,
  Secondary,
  Tertiary,
  PrimaryDark: Primary,
  SecondaryDark: Secondary,
  TertiaryDark: Tertiary,
};
