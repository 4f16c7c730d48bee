import { isEmail } from '@/format/emailAddresses';

test.each([
  ['anna@example.com', true],
  [' anna@example.com ', true],
  ['me@163.com', true],
  ['Jo@Gmail.com', true],
  ['JO@X.COM', true],
  ['first.last+music@mail.example.museum', true],
  ['name@mail', false],
  ['name@mail,com', false],
  ['me@mail,co.jp', false],
  ['me@mail.com,', false],
  ['me@mail.com.', false],
  ['me@mail..com', false],
  ['jörg@müller-musik.de', true],
  ['anna@example.com bob@example.com', false],
  ['ABC@DEFG', false],
  ['anna at example.com', false],
  ['', false],
])('%j as an e-mail address: %s', (text, isValid) => {
  expect(isEmail(text)).toBe(isValid);
});
