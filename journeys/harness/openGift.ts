import type { Phone } from './Phone';

/** Opens the gift that covers the app at its start. One always waits for Selma. */
export async function openGift(phone: Phone): Promise<void> {
  for (const button of ['See rewards', 'Sweet!']) await phone.tap(button);
}
