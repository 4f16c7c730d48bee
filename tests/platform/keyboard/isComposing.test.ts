/*
 * Checks that keys which belong to an unfinished word neither send a message nor leave a page.
 * Browsers mark such a press with isComposing, with the key code 229, or with both, so each sign
 * has to be enough on its own. Presses go to the handlers as plain objects or events, with only
 * the fields they need.
 */
import type { KeyboardEvent as ReactKeyboardEvent } from 'react';
import { sendOnEnter } from '@/platform/keyboard/sendOnEnter.web';

/** As browsers report them. Only Safari ends the composition before the press that confirms its word. */
const PRESSES = [
  { what: 'Enter', press: { key: 'Enter', keyCode: 13 }, sends: true },
  { what: 'Shift+Enter', press: { key: 'Enter', keyCode: 13, shiftKey: true }, sends: false },
  { what: 'Enter in a word', press: { key: 'Enter', keyCode: 229, isComposing: true }, sends: false },
  { what: 'Enter in a word in Safari', press: { key: 'Enter', keyCode: 229 }, sends: false },
  { what: 'a letter', press: { key: 'a', keyCode: 65 }, sends: false },
];

test.each(PRESSES)('in a chat, $what sends: $sends', ({ press, sends }) => {
  const send = jest.fn();
  const preventDefault = jest.fn();
  // The rows name only what is special about a press, and these defaults fill in the rest.
  const nativeEvent = { shiftKey: false, isComposing: false, ...press };
  sendOnEnter(send).onKeyPress({ nativeEvent, preventDefault } as unknown as ReactKeyboardEvent);
  expect(send).toHaveBeenCalledTimes(sends ? 1 : 0);
  // Otherwise the field wouldn't take the new line, the letter or the word.
  expect(preventDefault).toHaveBeenCalledTimes(sends ? 1 : 0);
});

test.each([
  { isAlsoOnScreen: false, sent: 0 },
  { isAlsoOnScreen: true, sent: 1 },
])('Enter on an on-screen keyboard: %o', ({ isAlsoOnScreen, sent }) => {
  // The visible part is 500 of 800 pixels high and not zoomed, which looks like an on-screen
  // keyboard over the rest. Enter then sends only if the caller asks for it.
  Object.assign(window, { innerHeight: 800, visualViewport: { height: 500, scale: 1 } });
  const send = jest.fn();
  const event = { nativeEvent: { key: 'Enter', keyCode: 13 }, preventDefault: jest.fn() };
  sendOnEnter(send, { isAlsoOnScreen }).onKeyPress(event as unknown as ReactKeyboardEvent);
  // Removed again, so that later tests don't seem to have a keyboard on the screen.
  Object.assign(window, { visualViewport: undefined });
  expect(send).toHaveBeenCalledTimes(sent);
});

test('Escape goes back, but not while it only discards a word', () => {
  const page = new EventTarget();
  const document = { querySelectorAll: () => [] };
  // The event target takes the place of the window, so events sent to it reach the listeners that
  // the module adds. It also stays for tests added below.
  Object.assign(globalThis, { window: Object.assign(page, { history: { state: null } }), document });
  // Loaded only now, because an import at the top would run before the window is replaced.
  const { onBackPress } = require('@/platform/backButton/onBackPress.web');
  const goBack = jest.fn(() => true);
  const stop = onBackPress(goBack);
  const press = (keyCode: number, isComposing = false) =>
    page.dispatchEvent(Object.assign(new Event('keydown'), { key: 'Escape', keyCode, isComposing }));
  press(229, true);
  // As in Safari, where only the key code shows that the press belongs to a word.
  press(229);
  expect(goBack).not.toHaveBeenCalled();
  press(27);
  expect(goBack).toHaveBeenCalledTimes(1);
  stop();
});
