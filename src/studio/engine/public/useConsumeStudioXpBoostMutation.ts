/*
 * Binds the XP boost mutation to the query client of the calling component.
 */
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { consumeXpBoost } from '../consumeXpBoost';

export const useConsumeStudioXpBoostMutation = () => useMutation(consumeXpBoost(useQueryClient()));
