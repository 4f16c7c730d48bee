import { searchCountries } from '@/features/onboarding/signIn/searchCountries';

const find = (text: string) => searchCountries(text).map(({ cca2, callingCode }) => `${cca2} ${callingCode}`);

test('countries are found by any of their names and by calling code, and each code is listed separately', () => {
  expect(find(' deutsch')).toEqual(['DE 49']);
  expect(find('+81')).toEqual(['JP 81']);
  expect(find('dominican r')).toEqual(['DO 1809', 'DO 1829', 'DO 1849']);
  expect(find('atlantis')).toEqual([]);
});
