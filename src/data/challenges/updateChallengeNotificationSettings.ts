import { makeApiCall } from '@/data/calls/makeApiCall';

export const updateChallengeNotificationSettings = ({
  challengeId,
  isAlert,
}: {
  challengeId: string;
  isAlert: boolean;
}) =>
  makeApiCall(
    'http-postChallengeAction',
    { action: 'set-alert', challengeId, isAlert },
    'Unable to update challenge notification settings',
  );
