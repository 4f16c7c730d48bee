import { OKA } from '@/ui/OKA';

interface Props {
  count: number | string;
  /** Scrolls to the oldest unread message. */
  onPress?: () => void;
}

export const UnreadPill = ({ count, onPress }: Props) => (
  <OKA.PillIconLabel isDark xs icon="ArrowUp_XS" label={`${count} unread`} padding="S" onPress={onPress} />
);
