import type { QueryClient } from '@tanstack/react-query';
import { changeInventory } from '@/data/shop/inventory';
import { postStudioConsumeXpBoost } from '@/data/studios/studioActions';

/** Uses boosts in a studio and returns the remaining inventory. */
export const consumeXpBoost = (queryClient: QueryClient) =>
  changeInventory(queryClient, postStudioConsumeXpBoost, 'Unable to use XP boost');
