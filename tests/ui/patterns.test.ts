import { getInputKind } from '@/ui/fields/inputKinds';
import { isEmail } from '@/ui/fields/patterns';

test.each([
  ['anna@example.com', true],
  [' anna@example.com ', true],
  ['me@163.com', true],
  ['Jo@Gmail.com', true],
  ['JO@X.COM', true],
  ['first.last+music@mail.example.museum', true],
  ['name@mail', false],
  ['name@mail,com', false],
  ['anna@example.com bob@example.com', false],
  ['ABC@DEFG', false],
  ['anna at example.com', false],
  ['', false],
])('%j as an e-mail address: %s', (text, isValid) => {
  expect(isEmail(text)).toBe(isValid);
});

test('checking a URL repeatedly gives the same result', () => {
  const { isValid } = getInputKind(undefined, 'url');
  expect(['host.q1', 'host.q1', 'hello', 'host.q1'].map((text) => isValid?.(text))).toEqual([
    true,
    true,
    false,
    true,
  ]);
});
