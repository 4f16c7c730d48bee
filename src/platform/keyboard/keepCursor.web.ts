import type { TextInput } from 'react-native';

/** If the app corrects a text while it is typed, browsers move the cursor to its end. This puts it back. */
export function keepCursor(field: TextInput | null): void {
  const input = field as unknown as HTMLInputElement | null;
  // Fields for e-mail addresses don't tell where the cursor is.
  if (!input || input.selectionEnd === null) return;
  const typed = input.value;
  const charsBehind = typed.length - input.selectionEnd;
  queueMicrotask(() => {
    if (input.value === typed) return;
    const place = Math.max(0, input.value.length - charsBehind);
    input.setSelectionRange(place, place);
  });
}
