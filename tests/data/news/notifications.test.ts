import {
  createStudioInviteNotificationBody,
  getActedText,
  getActionText,
  getNotificationBody,
  isQuestNotification,
  NOTIFICATION_TYPES_NEW,
} from '@/data/news/contract/notifications';

test.each([
  [3, ' Ana ', undefined, 'Ana followed you! Follow back to become friends.'],
  [13, undefined, 'Duos', 'User accepted your invitation to Duos.'],
  [23, 'Ana', 'The Key', 'The Key has started. Work with your team to complete your goals.'],
  [29, 'Ana', ' The Key ', 'Ana invited you to join their quest team for The Key'],
  [99, ' Ana ', undefined, 'Notification from  Ana '],
  [99, undefined, undefined, 'Notification from User'],
])('a notification of type %s by "%s" on "%s"', (type, name, item, body) => {
  expect(getNotificationBody(type, name, item)).toBe(body);
});

test('the type of a notification decides what its row offers', () => {
  expect(NOTIFICATION_TYPES_NEW).toEqual([3, 13, 16, 17, 18, 19, 20, 23, 24, 25, 29, 30]);
  expect([3, 14, 16].map(getActionText)).toEqual(['Follow back', 'Join group', '']);
  expect([getActedText(3), getActedText(13, 'Ana')]).toEqual(["You're now friends with User.", undefined]);
  expect([17, 26].map((notificationType) => isQuestNotification({ notificationType }))).toEqual([
    false,
    true,
  ]);
});

test.each([
  ['Ana', true, true, 'Ben invited you to join their performance.'],
  ['Ana ', false, false, "Ben invited you to join Ana's studio."],
  [undefined, false, true, 'Ben invited you to join a performance.'],
])('an invitation from Ben to a studio of %s', (owner, isOwn, isPerformance, body) => {
  expect(createStudioInviteNotificationBody('Ben ', owner, isOwn, isPerformance)).toBe(body);
});
