import { goTo } from '@/base/navigation/navigate';
import { OKA } from '@/ui/OKA';

/** The sheet must have closed before the next screen opens. */
const LEAVING_MS = 250;

const TYPES = [
  { isPublic: true, title: 'Public', body: 'Anyone can find and join the group' },
  { isPublic: false, title: 'Private', body: 'Invite others, share activity, and more' },
];

export function GroupTypeSheet({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  const choose = (isPublic: boolean) => {
    onClose();
    setTimeout(() => goTo('GroupCreate', { isPublic }), LEAVING_MS);
  };
  return (
    <OKA.Sheet.Base modalVisible={isOpen} setModalVisible={onClose} title="What type of group?">
      {TYPES.map(({ isPublic, title, body }) => (
        <OKA.Box
          key={title}
          full
          padding="S"
          marginBottom="S"
          gap="XXS"
          borderColor="Clay"
          borderRadius="M"
          aria-label={`${title}, ${body}`}
          onPress={() => choose(isPublic)}
        >
          <OKA.Text.H5>{title}</OKA.Text.H5>
          <OKA.Text.Body2 color="Pebble">{body}</OKA.Text.Body2>
        </OKA.Box>
      ))}
    </OKA.Sheet.Base>
  );
}
