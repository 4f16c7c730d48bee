/*
 * Collects the handler families of the server and registers them with the function registry at
 * start. Each family is a function that takes the shared Services and returns its handlers keyed
 * by function name, so all families work on the same store and clock.
 */
import type { Services } from '../Services';
import { appStatusFunctions } from './appStatus';
import { badgeFunctions } from './badges';
import { challengeFunctions } from './challenges';
import { chatroomFunctions } from './chatrooms';
import { contactFunctions } from './contacts';
import { groupMessageFunctions } from './groupMessages';
import { groupFunctions } from './groups';
import { leagueFunctions } from './leagues';
import { liveNowFunctions } from './liveNow';
import { newsFunctions } from './news';
import { ownAccountFunctions } from './ownAccount';
import { questFunctions } from './quests';
import { recordingFunctions } from './recordings';
import { searchFunctions } from './search';
import { shopFunctions } from './shop';
import { statsFunctions } from './stats';
import { studioFunctions } from './studios';
import { userFunctions } from './users';
import { workPostFunctions } from './workPosts';
import { workFunctions } from './works';

/**
 * A family that is imported but not listed here is not registered by this function, so a new one
 * needs both the import and an entry.
 */
const FAMILIES = [
  appStatusFunctions,
  badgeFunctions,
  challengeFunctions,
  chatroomFunctions,
  contactFunctions,
  groupFunctions,
  groupMessageFunctions,
  leagueFunctions,
  liveNowFunctions,
  newsFunctions,
  ownAccountFunctions,
  questFunctions,
  recordingFunctions,
  searchFunctions,
  shopFunctions,
  statsFunctions,
  studioFunctions,
  userFunctions,
  workFunctions,
  workPostFunctions,
];

export function registerAllFunctions(services: Services): void {
  // The registry has to exist in services already, since it receives each family's handlers here.
  for (const functions of FAMILIES) services.functions.register(functions(services));
}
