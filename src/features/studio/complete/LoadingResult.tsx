/*
 * Shows a loading page and also calls useResultBack without an argument, so that hook's default
 * applies to the back button.
 */
import type { ColorName } from '@/theme/Colors';
import { ProfileLoading } from '@/ui/layout/ProfileLoading';
import { OKA } from '@/ui/OKA';
import { useResultBack } from './useResultBack';

export function LoadingResult({ backgroundColor = 'DeepSpace' }: { backgroundColor?: ColorName }) {
  useResultBack();
  return (
    <OKA.Page backgroundColor={backgroundColor}>
      <ProfileLoading />
    </OKA.Page>
  );
}
