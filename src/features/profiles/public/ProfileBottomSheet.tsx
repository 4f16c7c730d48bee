import { type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '@/theme/Colors';
import { BaseSheet } from '@/ui/sheets/BaseSheet';

export interface ProfileSheetHandle {
  close(): void;
}

interface Props {
  ref?: Ref<ProfileSheetHandle>;
  children: ReactNode;
  disableSwipeDown?: boolean;
  /** Called once the sheet has slid away. */
  onClose: () => void;
}

const LEAVING_MS = 300;

/** The sheet of a route: it opens on mount, and `onClose` removes the route. */
export function ProfileBottomSheet({ ref, children, disableSwipeDown, onClose }: Props) {
  const [isOpen, setOpen] = useState(true);
  const close = () => setOpen(false);
  useImperativeHandle(ref, () => ({ close: () => setOpen(false) }), []);
  const tellClosed = useEffectEvent(onClose);
  useEffect(() => {
    if (isOpen) return;
    const timer = setTimeout(() => tellClosed(), LEAVING_MS);
    return () => clearTimeout(timer);
  }, [isOpen]);
  return (
    <BaseSheet
      visible={isOpen}
      onBack={close}
      isDisableSwipe={disableSwipeDown}
      label="Profile"
      style={styles.panel}
    >
      {children}
    </BaseSheet>
  );
}

const styles = StyleSheet.create({ panel: { paddingBottom: 0, backgroundColor: Colors.Transparent } });
