import type { Services } from '../Services';
import { appStatusFunctions } from './appStatus';
import { groupFunctions } from './groups';
import { liveNowFunctions } from './liveNow';
import { ownAccountFunctions } from './ownAccount';
import { searchFunctions } from './search';
import { shopFunctions } from './shop';
import { statsFunctions } from './stats';
import { studioFunctions } from './studios';
import { userFunctions } from './users';

const FAMILIES = [
  appStatusFunctions,
  groupFunctions,
  liveNowFunctions,
  ownAccountFunctions,
  searchFunctions,
  shopFunctions,
  statsFunctions,
  studioFunctions,
  userFunctions,
];

export function registerAllFunctions(services: Services): void {
  for (const functions of FAMILIES) services.registerFunctions(functions(services));
}
