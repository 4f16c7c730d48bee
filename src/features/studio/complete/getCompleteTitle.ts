import type { StudioRecord } from '@/data/studios/contract/StudioRecord';

type Ended = Pick<StudioRecord, 'isDemo' | 'isPerformance' | 'isFirst' | 'nextStudioId'>;

export function getCompleteTitle(studio: Ended, hasAudience: boolean): { title: string; body: string } {
  if (studio.isDemo) return { title: 'Demo completed', body: 'Time to play for real!' };
  if (studio.isPerformance) {
    return { title: 'Bravo!', body: 'Take a bow because that was a performance to be remembered.' };
  }
  if (studio.isFirst) return { title: 'You did it!', body: 'A first studio in the books.' };
  if (studio.nextStudioId) {
    return {
      title: 'Preparing to teleport...',
      body: hasAudience
        ? 'Your audience is already there. Continue to join them.'
        : 'Continue to join the next studio.',
    };
  }
  return { title: "That's a wrap!", body: 'Another practice session in the books.' };
}
