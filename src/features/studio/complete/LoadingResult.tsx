import type { ColorName } from '@/theme/Colors';
import { ProfileLoading } from '@/ui/layout/ProfileLoading';
import { OKA } from '@/ui/OKA';

export const LoadingResult = ({ backgroundColor = 'DeepSpace' }: { backgroundColor?: ColorName }) => (
  <OKA.Page backgroundColor={backgroundColor}>
    <ProfileLoading />
  </OKA.Page>
);
