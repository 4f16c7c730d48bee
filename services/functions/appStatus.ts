import { getGoldenHour } from '../progress/goldenHour';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

export function appStatusFunctions(services: Services): FunctionHandlers {
  return {
    'http-getAppStatus': () => {
      const goldenHourEvent = getGoldenHour(services);
      return { appStatus: goldenHourEvent ? { goldenHourEvent } : {} };
    },
  };
}
