import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';
import { OKA } from '@/ui/OKA';
import { StudioPreviewSheetContent } from './StudioPreviewSheetContent';

interface Props {
  studio?: LiveNowStudio;
  isOpen: boolean;
  onClose: () => void;
  joinStudio: (previewTime: number) => void;
  onPreNavigate: () => void;
}

export const StudioPreviewSheet = ({ studio, isOpen, onClose, ...actions }: Props) => (
  <OKA.Sheet.Base center label="Studio" modalVisible={isOpen} setModalVisible={onClose}>
    {studio && <StudioPreviewSheetContent key={studio.id} studio={studio} {...actions} />}
  </OKA.Sheet.Base>
);
