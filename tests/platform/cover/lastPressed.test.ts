/*
 * Checks that a page finds the latest pressed control that it still contains. Controls are plain
 * objects here, and the page's contains function stands for the document tree.
 */
import type { GestureResponderEvent, View } from 'react-native';
import { findLastPressed, rememberPressed } from '@/platform/cover/lastPressed';

const press = (control: { isConnected: boolean }) =>
  rememberPressed({ currentTarget: control } as unknown as GestureResponderEvent);

test('a page that a sheet has covered finds the control that opened the sheet, and never one that is gone', () => {
  const [opener, removed, inSheet] = [{ isConnected: true }, { isConnected: true }, { isConnected: true }];
  const contains = (control: unknown) => control === opener || (control === removed && removed.isConnected);
  const page = { contains } as unknown as View;
  expect(findLastPressed(page)).toBeNull();
  // The last press was inside the sheet, which the page doesn't contain, so the search goes back
  // to the one before.
  for (const control of [opener, removed, inSheet]) press(control);
  expect(findLastPressed(page)).toBe(removed);
  removed.isConnected = false;
  expect(findLastPressed(page)).toBe(opener);
});
