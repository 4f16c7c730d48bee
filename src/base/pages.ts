import { SERVICES_URL, WEB_ADDRESS } from '@/platform/addresses';

/** The local services have a simple page for each of these addresses. */
const HOST = SERVICES_URL ? `${SERVICES_URL}/help` : WEB_ADDRESS;
const read = (value: string | undefined, page: string) => value || `${HOST}/${page}`;

/** External pages, which open in the device's browser. */
export const URL_TOS = read(process.env.EXPO_PUBLIC_URL_TOS, 'terms');
export const URL_FAQ = read(process.env.EXPO_PUBLIC_URL_FAQ, 'faq');
export const URL_BUGS = read(process.env.EXPO_PUBLIC_URL_BUGS, 'report-a-problem');
export const URL_GUIDE = read(process.env.EXPO_PUBLIC_URL_GUIDE, 'guidelines');
export const URL_NOTES = read(process.env.EXPO_PUBLIC_URL_NOTES, 'release-notes');
export const URL_DELETE = read(process.env.EXPO_PUBLIC_URL_DELETE, 'delete-account');
export const URL_APPEAL = read(process.env.EXPO_PUBLIC_URL_APPEAL, 'appeal');
export const URL_NOMINATE = read(process.env.EXPO_PUBLIC_URL_NOMINATE, 'nominate');
export const URL_VOTE = read(process.env.EXPO_PUBLIC_URL_VOTE, 'vote');
export const URL_RULES = read(process.env.EXPO_PUBLIC_URL_RULES, 'rules');
export const URL_FAQ_XP = read(process.env.EXPO_PUBLIC_URL_FAQ_XP, 'faq#xp');
export const URL_FAQ_QUEST = read(process.env.EXPO_PUBLIC_URL_FAQ_QUEST, 'faq#quests');
export const PLAYSTORE_URL = process.env.EXPO_PUBLIC_PLAYSTORE_URL || `${WEB_ADDRESS}/store`;
