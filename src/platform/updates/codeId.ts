import { updateId } from 'expo-updates';

/** Changes with each build and each over-the-air update; empty if updates are switched off. */
export const codeId: string = updateId ?? '';
