import type { ReactElement, RefObject } from 'react';
import { OKA } from '@/ui/OKA';
import type { SheetModalHandle } from '@/ui/sheets/SheetModal';
import type { UserSummary } from './UserSummary';

interface Props {
  sheetRef: RefObject<SheetModalHandle | null>;
  title: string;
  users: (UserSummary & { username?: string; isActive?: boolean })[];
  /** Shown while there are no users, for example to retry a failed read. */
  ListEmptyComponent?: ReactElement;
}

/** A press on a user closes the sheet and opens the profile. */
export const UserListSheet = ({ sheetRef, title, users, ListEmptyComponent }: Props) => (
  <OKA.Sheet.Multi
    sheetRef={sheetRef}
    title={title}
    listData={users}
    renderItem={({ item: user }) => (
      <OKA.User
        size="M"
        user={user}
        footer={user.username && `@${user.username}`}
        isActive={user.isActive ?? false}
        onPress={() => sheetRef.current?.dismiss()}
      />
    )}
    ItemSeparatorComponent={OKA.Space.M}
    ListEmptyComponent={ListEmptyComponent}
    ListFooterComponent={OKA.Space.XXXXXL}
  />
);
