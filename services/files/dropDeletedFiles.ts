import { errorText } from '../errorText';
import type { Services } from '../Services';
import { onWritten } from '../triggers/onWritten';
import type { FileStore } from './FileStore';

/** Deletes the audio file when its clip is deleted, and people's photos with their account. */
export function dropDeletedFiles(services: Pick<Services, 'store' | 'log'>, files: FileStore): void {
  onWritten(services, 'users/*/user_recordings', ({ before, after }) => {
    if (after || !before?.mediaUrl) return;
    files.remove(String(before.mediaUrl)).catch((error) => services.log(errorText(error)));
  });
  onWritten(services, 'users', ({ ids: [uid], before, after }) => {
    if (!after?.isDeleted || before?.isDeleted) return;
    files.removeFolder(`userAvatars/${uid}`).catch((error) => services.log(errorText(error)));
  });
}
