import { getInputKind } from '@/ui/fields/inputKinds';

test('checking a URL repeatedly gives the same result', () => {
  const { isValid } = getInputKind(undefined, 'url');
  expect(['host.q1', 'host.q1', 'hello', 'host.q1'].map((text) => isValid?.(text))).toEqual([
    true,
    true,
    false,
    true,
  ]);
});
