import { useMutation, useQueryClient } from '@tanstack/react-query';
import { consumeXpBoost } from '@/features/studio/engine/consumeXpBoost';

export const useConsumeStudioXpBoostMutation = () => useMutation(consumeXpBoost(useQueryClient()));
