/*
 * Switches quest notifications for one team on or off by posting an action, along with a failure
 * text.
 */
import { postQuestTeamAction } from './postQuestTeamAction';

export const updateQuestNotificationSettings = ({
  teamId,
  isNotificationsEnabled,
}: {
  teamId: string;
  isNotificationsEnabled: boolean;
}) =>
  postQuestTeamAction(
    { action: 'update-notifications-enabled', teamId, isNotificationsEnabled },
    'Unable to update quest notification settings',
  );
