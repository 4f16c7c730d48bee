import { memo, useState } from 'react';
import { goTo } from '@/base/navigation/navigate';
import { useSheetTurn } from '@/common/useSheetTurn';
import { useMe } from '@/data/users/MeContext';
import { OKA } from '@/ui/OKA';

/** Shown on each visit to users without a name. */
export const EditInfoSheet = memo(function EditInfoSheet() {
  const { uid } = useMe().me;
  const [isOpen, setOpen] = useState(true);
  const hasTurn = useSheetTurn(isOpen);
  return (
    <OKA.Sheet.Info
      modalVisible={hasTurn}
      setModalVisible={setOpen}
      title="Your profile is empty!"
      body="Don't forget to edit your profile by adding your name and an optional profile picture."
      numberOfLines={4}
      buttonText="Go to profile"
      onPress={() => {
        setOpen(false);
        goTo('Profile', { userId: uid });
      }}
      footer="Update later"
      onPressFooter={() => setOpen(false)}
    />
  );
});
