import type { Analytics } from '@/platform/analytics/Analytics';
import type { Auth } from '@/platform/auth/Auth';
import type { Database } from '@/platform/database/Database';
import type { DeepLinkService } from '@/platform/deepLinks/DeepLinkService';
import type { Engagement } from '@/platform/engagement/Engagement';
import type { ErrorReporting } from '@/platform/errors/ErrorReporting';
import type { Files } from '@/platform/files/Files';
import type { FlagService } from '@/platform/flags/FlagService';
import type { Functions } from '@/platform/functions/Functions';
import type { Messaging } from '@/platform/messaging/Messaging';
import type { Notifications } from '@/platform/notifications/Notifications';
import type { Search } from '@/platform/search/Search';
import type { Voice } from '@/platform/voice/Voice';

/** Either the hosted services, or the local ones that stand in for them. */
export interface Services {
  auth: Auth;
  database: Database;
  functions: Functions;
  files: Files;
  search: Search;
  errors: ErrorReporting;
  analytics: Analytics;
  /** Receives only the few events that show what an install has led to. */
  attribution: Pick<Analytics, 'track'>;
  flags: FlagService;
  deepLinks: DeepLinkService;
  engagement: Engagement;
  notifications: Notifications;
  messaging: Messaging;
  voice: Voice;
}

let installed: Services | undefined;

/** Called once, before the first render; tests install their own. */
export function installServices(services: Services): void {
  installed = services;
}

export function services(): Services {
  if (!installed) throw new Error('The services are not installed yet.');
  return installed;
}
