/*
 * Closes the player's open studio and confirms that in the dialog.
 */
import type { Phone } from './Phone';

export async function endStudio(player: Phone): Promise<void> {
  await player.tap('Close studio');
  await player.page.getByRole('dialog').getByRole('button', { name: 'Close studio' }).click();
}
