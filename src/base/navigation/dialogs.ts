import { CommonActions } from '@react-navigation/native';

import { goTo, removeRoute, routeKeyOfDialog } from './navigate';
import { navigationRef } from './navigationRef';
import type { DialogName, DialogParams } from './RootParams';

/** Runs once the dialog has gone, with the position of the pressed button, if one was pressed. */
type AnswerHandler = (buttonIndex?: number) => void;

const openers = new Map<string, AnswerHandler>();

/** Reports the answers to an opener's dialog until the returned function is called. */
export function watchDialog(dialogKey: string, onAnswer: AnswerHandler): () => void {
  openers.set(dialogKey, onAnswer);
  return () => {
    openers.delete(dialogKey);
  };
}

/** Opens a dialog; one that is open already takes the new parameters. */
export function openDialog(name: DialogName, params: DialogParams): void {
  const source = routeKeyOfDialog(params.dialogKey);
  if (source) navigationRef.dispatch({ ...CommonActions.setParams(params), source });
  else goTo(name, params);
}

/** Removes the dialog, if it is open, and tells its opener, if that is still there. */
export function closeDialog(dialogKey: string, buttonIndex?: number): void {
  const routeKey = routeKeyOfDialog(dialogKey);
  if (routeKey) removeRoute(routeKey);
  openers.get(dialogKey)?.(buttonIndex);
}

/** Closes at once every dialog that may be left without an answer. */
export function leaveDialogs(): void {
  for (const { params } of navigationRef.getRootState()?.routes ?? []) {
    const { dialogKey, isDisableSwipe } = (params ?? {}) as Partial<DialogParams>;
    if (dialogKey && !isDisableSwipe) closeDialog(dialogKey);
  }
}
