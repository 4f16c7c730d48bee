import type { Phone } from './Phone';

/** Taps the player's studio in the list of the Live tab, and joins it from its preview. */
export async function joinStudio(listener: Phone, player: string): Promise<void> {
  const studio = listener.page.getByRole('button', { name: new RegExp(`^${player}'s .* studio`) });
  await studio.first().click();
  await listener.tap('Join studio now');
}
