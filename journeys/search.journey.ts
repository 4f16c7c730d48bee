import { startApp } from './harness/startApp';

const app = startApp();

test('people and works are found from the Discover tab', async () => {
  const phone = await app.openPhone('A');
  await phone.tap('Discover');
  await phone.tap('Search');
  const field = phone.page.getByRole('searchbox', { name: 'Search' });
  await field.fill('lucia');
  await phone.seesNo('Selma Brandt', 'button');
  await phone.tap(/^Lucía Herrera,/);
  await phone.tap('Back');
  await phone.tap('Works');
  await phone.sees('No results');
  await field.fill('elise');
  await phone.sees('Für Elise, Ludwig van Beethoven', 'button');
  await phone.tap('Close search');
  await phone.seesNo('Close search', 'button');
  await phone.tap('Search');
  await phone.sees('Close search', 'button');
  await phone.page.goBack();
  await phone.sees('Popular pieces');
});
