import { useDeepLinking } from '@/app/common/links/useDeepLinking';
import { useRewardClaimDeepLinking } from '@/app/common/links/useRewardClaimDeepLinking';
import { useStudioDeepLinking } from './useStudioDeepLinking';

/** What runs beside the screens while somebody is signed in. It draws nothing, so that no screen draws with it. */
export function SignedInTasks() {
  useDeepLinking();
  useStudioDeepLinking();
  useRewardClaimDeepLinking();
  return null;
}
