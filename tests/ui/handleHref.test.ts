import { toSafeAddress } from '@/ui/texts/handleHref';

test.each([
  ['https://example.com/a?b=c', 'https://example.com/a?b=c'],
  ['HTTP://Example.com', 'HTTP://Example.com'],
  ['example.com', 'https://example.com'],
  ['example.com/?u=http://x', 'https://example.com/?u=http://x'],
  ['example.com:8080/a', 'https://example.com:8080/a'],
  [' www.example.com ', 'https://www.example.com'],
  ['javascript:a.http/alert(1)', undefined],
  ['sms:1.http', undefined],
  ['tel:+4912345', undefined],
  ['intent://scan/#Intent;scheme=http;end', undefined],
  ['http:example.com', undefined],
  ['virel://claim/1', undefined],
  ['  ', undefined],
])('%j opens %j', (text, address) => {
  expect(toSafeAddress(text)).toBe(address);
});

test('a scheme that the caller allows is opened', () => {
  expect(toSafeAddress('virel://claim/1', ['virel'])).toBe('virel://claim/1');
  expect(toSafeAddress('other://claim/1', ['virel'])).toBeUndefined();
});
