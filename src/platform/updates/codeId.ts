import { updateId } from 'expo-updates';

/** Another one for each build and each update over the air; empty where updates are switched off. */
export const codeId: string = updateId ?? '';
