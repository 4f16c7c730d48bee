/*
 * Shows an alert as a modal dialog built from plain elements, which leaves the page once it is
 * closed. The two helpers style an element and fill it with text; `showAlert` assembles them and
 * opens the result.
 */
import type { AlertButton } from './showAlert';

const look = (element: HTMLElement, css: string) => {
  element.style.cssText = css;
  return element;
};

const text = (tag: string, content: string, css: string) => {
  const element = look(document.createElement(tag), css);
  // Set as text, so that markup in a title or message is shown as it is written.
  element.textContent = content;
  return element;
};

/** Uses a dialog element, because `window.alert` would pause sound and timers. */
export function showAlert(title: string, message?: string, buttons: AlertButton[] = [{ text: 'OK' }]): void {
  const dialog = document.createElement('dialog');
  look(
    dialog,
    'box-sizing:border-box;width:300px;border:0;border-radius:16px;padding:24px;font:16px/1.4 SofiaPro,sans-serif;color:#3b3c43',
  );
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title.trim());
  dialog.append(text('h2', title, 'margin:0 0 8px;font:18px/1.4 SofiaPro-Bold,sans-serif'));
  if (message) {
    dialog.append(text('p', message, 'margin:0'));
    dialog.ariaDescription = message;
  }

  const row = look(
    document.createElement('div'),
    'display:flex;justify-content:flex-end;gap:8px;margin-top:24px',
  );
  for (const { text: label, onPress } of buttons) {
    const button = text(
      'button',
      label,
      'border:0;background:none;padding:12px;font:inherit;font-family:SofiaPro-Bold,sans-serif',
    );
    // Closes first, so that an alert opened by the handler doesn't lie above this one.
    button.onclick = () => {
      dialog.close();
      onPress?.();
    };
    row.append(button);
  }
  dialog.append(row);
  // Also runs when the Escape key closes the dialog, which calls no button's handler.
  dialog.onclose = () => dialog.remove();
  // `showModal` throws if the dialog isn't in the document yet.
  document.body.append(dialog);
  dialog.showModal();
}
