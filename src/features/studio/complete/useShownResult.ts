import { useEffect, useEffectEvent, useState } from 'react';
import { useStudioCompleteNavigateNext } from './useStudioCompleteNavigateNext';

/**
 * What a result page shows: the first it gets, also when the figures change under it because the user claims what
 * was earned. A page that turns out to have nothing to show goes on by itself.
 */
export function useShownResult<Result>(result: Result | undefined, isLoading: boolean) {
  const goOn = useStudioCompleteNavigateNext();
  const [shown, setShown] = useState(isLoading ? undefined : result);
  if (shown === undefined && result !== undefined && !isLoading) setShown(result);

  const isEmpty = !isLoading && shown === undefined && result === undefined;
  const skip = useEffectEvent(goOn);
  useEffect(() => {
    if (isEmpty) skip();
  }, [isEmpty]);
  return { shown, goOn };
}
