import { useEffect } from 'react';
import { create } from 'zustand';
import { checkForUpdate, downloadUpdate } from '@/platform/updates/updates';
import { showToast } from '@/ui/notices/toasts';
import { restartApp } from './restartApp';
import { isInStudio } from './useIsInStudio';

const useUpdates = create(() => ({
  isUpdateAvailable: false,
  isDownloading: false,
  /** After a failed download, the app has to stay usable without the update. */
  hasFailed: false,
}));

let isChecked = false;

async function check() {
  if (isChecked) return;
  isChecked = true;
  try {
    useUpdates.setState({ isUpdateAvailable: await checkForUpdate() });
  } catch (error) {
    console.log('Check for updates failed', error);
  }
}

/** Downloads the update and restarts the app, unless a studio has begun in the meantime. */
async function fetchUpdate(): Promise<void> {
  if (useUpdates.getState().isDownloading) return;
  useUpdates.setState({ isDownloading: true, hasFailed: false });
  try {
    await downloadUpdate();
    if (!isInStudio()) await restartApp();
  } catch (error) {
    console.log('Download of the update failed', error);
    useUpdates.setState({ hasFailed: true });
    showToast({ body: 'Unable to download the update. Please try again later.', isError: true });
  }
  useUpdates.setState({ isDownloading: false });
}

/** Checks for an update once per run, and downloads it only when the user asks for it. */
export function useAppUpdates() {
  useEffect(() => void check(), []);
  return { ...useUpdates(), fetchUpdate };
}
