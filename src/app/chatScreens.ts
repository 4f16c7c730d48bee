// One file, because the bundler puts code that several lazy files share into the entry script.
export { ChallengeReplyScreen } from '@/features/challenges/highlights/ChallengeReplyScreen';
export { GroupChatScreen } from '@/features/groups/chat/GroupChatScreen';
export { GroupHighlightsScreen } from '@/features/groups/chat/GroupHighlightsScreen';
export { GroupReplyScreen } from '@/features/groups/chat/GroupReplyScreen';
export { ChatroomReplyScreen } from '@/features/quests/chat/ChatroomReplyScreen';
export { QuestChatScreen } from '@/features/quests/chat/QuestChatScreen';
