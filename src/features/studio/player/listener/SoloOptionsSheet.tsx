import { goTo } from '@/base/navigation/navigate';
import { REPORT_FEATURE } from '@/data/contract/reports';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioIsMine } from '@/data/studios/useStudioIsMine';
import { useAuthStore } from '@/data/users/useAuthStore';
import { useTakeBreak } from '@/features/studio/player/useTakeBreak';
import { getFirstName } from '@/format/names';
import { OKA } from '@/ui/OKA';
import type { SheetActionItem } from '@/ui/sheets/SheetAction';

interface Props {
  studio: StudioRecord;
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
  /** Opens the confirmation before a player closes the studio. */
  onPressLeave: () => void;
}

export function SoloOptionsSheet({ studio, isOpen, setIsOpen, onPressLeave }: Props) {
  const isMine = useStudioIsMine(studio);
  const takeBreak = useTakeBreak(studio);
  const initReport = useAuthStore((store) => store.initReport);
  const then = (action: () => void) => () => {
    setIsOpen(false);
    action();
  };
  const { id: studioId, authorId, author } = studio;
  const report = () => {
    initReport({ studioId, reporteeId: studioId, featureId: REPORT_FEATURE.studio.id });
    goTo('Report');
  };
  const ownItems: SheetActionItem[] = [
    { icon: 'Coffee', label: 'Take a quick break', onPress: then(takeBreak) },
    { icon: 'XWithCircle', label: 'Close studio', onPress: onPressLeave },
  ];
  const listenerItems: SheetActionItem[] = [
    { icon: 'UserCircle', label: 'View profile', onPress: then(() => goTo('Profile', { userId: authorId })) },
    { icon: 'Flag', label: 'Report studio', onPress: then(report) },
  ];
  const name = getFirstName(author?.name);
  return (
    <OKA.Sheet.Action
      isDark
      modalVisible={isOpen}
      setModalVisible={setIsOpen}
      title={isMine ? 'Your studio' : name ? `${name}'s studio` : 'This studio'}
      actionItems={isMine ? ownItems : listenerItems}
    />
  );
}
