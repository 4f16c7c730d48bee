import { ProfileLoading } from '@/ui/layout/ProfileLoading';
import { OKA } from '@/ui/OKA';
import type { ColorName } from '@/ui/theme/Colors';

export const LoadingResult = ({ backgroundColor = 'DeepSpace' }: { backgroundColor?: ColorName }) => (
  <OKA.Page backgroundColor={backgroundColor}>
    <ProfileLoading />
  </OKA.Page>
);
