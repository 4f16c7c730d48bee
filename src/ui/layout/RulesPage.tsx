import type { ComponentProps, ReactNode } from 'react';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { ListItemActionIcon } from '@/ui/lists/ListItemActionIcon';
import { OKA } from '@/ui/OKA';
import { NAV_TOP_HEIGHT } from './barHeights';

interface Props {
  pictureUrl: string;
  title: string;
  rules: readonly ComponentProps<typeof ListItemActionIcon>[];
  /** Shown below the rules. */
  children?: ReactNode;
}

/** A page that explains how something is earned. */
export const RulesPage = ({ pictureUrl, title, rules, children }: Props) => (
  <OKA.Page includeSafeAreaInsets>
    <OKA.NavTop backgroundColor="White" />
    <OKA.Scroll
      contentContainerStyle={{ paddingTop: NAV_TOP_HEIGHT, paddingBottom: Space.XXXL, gap: Space.XS }}
    >
      <OKA.Image asset={{ uri: pictureUrl }} width={Width.Screen} height={2 * Space.XXXL} />
      <OKA.Space.S />
      <OKA.Text.H2 center>{title}</OKA.Text.H2>
      <OKA.Space.S />
      {rules.map((rule) => (
        <ListItemActionIcon key={rule.title} {...rule} />
      ))}
      {children}
    </OKA.Scroll>
  </OKA.Page>
);
