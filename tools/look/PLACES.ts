import type { RootParams } from '@/base/navigation/RootParams';
import type { Fault } from '../../services/control/Faults';

/** A screen's name and its route parameters. */
type Opened = {
  [Name in keyof RootParams]: undefined extends RootParams[Name]
    ? readonly [name: Name, params?: RootParams[Name]]
    : readonly [name: Name, params: RootParams[Name]];
}[keyof RootParams];

export interface Place {
  /** Names the picture: "area, screen" or "area, screen, state". */
  name: string;
  /** The account's letter or name. Without it, nobody is signed in. */
  who?: string;
  /** One of the app's links. */
  path?: string;
  /** A screen that no link leads to, or that is many taps away. */
  opens?: Opened;
  /** Spoken names of the controls to press, in this order. `hold` is a text to press for long. */
  taps?: readonly (string | RegExp | { hold: string })[];
  /** A text field that appears later than the rest of the screen. */
  awaits?: string;
  /** Points to scroll down at the end. */
  scroll?: number;
  /** Fields to write into documents beforehand, by path. */
  documents?: Readonly<Record<string, object>>;
  /** A fault that the services simulate meanwhile. */
  fault?: Fault;
}

const LIVE = /^Live tab/;
const PLAY = ['Create studio', 'Open public studio'];
const NEWS = [/^Community/, /^Notifications/];
const DRAWER = [LIVE, 'Settings drawer'];
const PRACTICE = /played this week|Weekly total/;
const LISTEN = [LIVE, /^Lucía Herrera's guitar studio/, 'Join studio now'];
const PLEDGE = [
  ...['Discover', /^Lantern Walk/, 'Start this quest'],
  ...[/^Teamwork/, /^Respect/, /^Fair Play/, /^Accountability/, 'Accept and begin'],
];
/** In a studio, the chat appears only after some seconds. */
const CHAT = 'Chat input field';
/** A new user who has answered the first questions. */
const SETTLED = { 'users/noor': { onboardingJourney: [], username: 'noor' } };
const YESTERDAY = new Date(Date.now() - 86_400_000).toISOString().slice(0, 10);
const GROUP = { groupId: 'bow-and-beyond' };
/** A studio of Selma's that has listeners and clips. */
const STUDIO = { studioId: 'selma-103' };
const CHACONNE = 'bach-partita-no-2-in-d-minor-chaconne';
const QUESTION = `/songs/${CHACONNE}/questions/${CHACONNE}-question-1`;

/** Every screen in its main states. Each new screen needs a line here. */
export const PLACES: readonly Place[] = [
  { name: 'account, welcome' },
  { name: 'account, sign up', taps: ['Get started'] },
  { name: 'account, sign in', taps: ['I already have an account'] },
  { name: 'account, sign in, e-mail', taps: ['I already have an account', 'Continue with email'] },
  { name: 'account, sign in, phone', opens: ['SignIn', { screen: 'Phone Input' }] },
  { name: 'account, reset password', opens: ['ResetPassword'] },
  { name: 'account, age', opens: ['OnboardAge'] },
  { name: 'account, name', opens: ['OnboardName'] },
  { name: 'account, e-mail', opens: ['OnboardEmail'] },
  { name: 'account, password', opens: ['OnboardPassword'] },

  { name: 'first steps, welcome', who: 'N' },
  { name: 'first steps, instrument', who: 'N', opens: ['OnboardInstrument'] },
  { name: 'first steps, wishes', who: 'N', opens: ['OnboardForm', { type: 'virel-focus' }] },
  {
    name: 'first steps, answer',
    who: 'N',
    opens: ['OnboardConfettiHorn', { text: 'Great! We can help with that.' }],
  },
  { name: 'first steps, goal', who: 'N', opens: ['OnboardGoal'] },
  { name: 'first steps, rewards', who: 'N', opens: ['OnboardRewards'] },
  { name: 'first steps, notifications', who: 'N', opens: ['OnboardPush'] },

  { name: 'home, live', who: 'S', taps: [LIVE] },
  { name: 'home, community', who: 'A', taps: [/^Community/] },
  { name: 'home, discover', who: 'A', taps: ['Discover'] },
  { name: 'home, discover, more', who: 'A', taps: ['Discover'], scroll: 500 },
  { name: 'home, discover, people', who: 'A', taps: ['Discover', /^See all, Meet other/] },
  {
    name: 'home, community, failed',
    who: 'S',
    taps: [/^Community/],
    fault: { target: 'read users/selma/user_activity_notifications', fail: 'internal' },
  },
  { name: 'home, drawer', who: 'S', taps: DRAWER },
  {
    name: 'home, live, failed',
    who: 'S',
    taps: [LIVE],
    fault: { target: 'http-getLiveNow', fail: 'internal' },
  },

  { name: 'studio, create', who: 'S', taps: ['Create studio'] },
  { name: 'studio, perform', who: 'A', taps: ['Create studio', 'Perform'] },
  { name: 'studio, perform, headline', who: 'S', taps: ['Create studio', 'Perform', 'Get started'] },
  { name: 'studio, playing', who: 'A', taps: PLAY, awaits: CHAT },
  { name: 'studio, break', who: 'A', taps: [...PLAY, /^Studio timer/, 'Take a break'] },
  { name: 'studio, listening', who: 'A', taps: LISTEN, awaits: CHAT },
  {
    name: 'studio, listening, break',
    who: 'A',
    taps: LISTEN,
    // Begins with the visit: a break that is over shows no time.
    get documents() {
      return { 'studios/lucia-live': { timeBreaked: new Date() } };
    },
  },
  { name: 'studio, somebody there', who: 'A', opens: ['ProfileSheet', { userId: 'hannah', isDark: true }] },
  { name: 'studio, demo', who: 'N', documents: SETTLED, opens: ['StudioDemo'], awaits: CHAT },
  {
    name: 'studio, gift',
    who: 'S',
    taps: [...LISTEN, 'Open studio gift menu', 'Open Bouquet menu', 'Add 1'],
  },
  { name: 'studio, audience', who: 'A', taps: [...LISTEN, /Show audience$/] },
  { name: 'studio, playlist', who: 'A', taps: [...LISTEN, /Show playlist$/] },
  { name: 'studio, own audience', who: 'A', taps: [...PLAY, /Show audience$/] },
  { name: 'studio, clips', who: 'A', taps: [...PLAY, 'Record'] },
  { name: 'studio, own playlist', who: 'A', taps: [...PLAY, /Show playlist$/] },
  {
    name: 'studio, gift, none left',
    who: 'A',
    taps: [...LISTEN, 'Open studio gift menu', 'Open Blue bouquet menu'],
  },

  { name: 'results, figures', who: 'S', opens: ['StudioCompleteStats', STUDIO] },
  { name: 'results, listeners', who: 'S', opens: ['StudioCompleteBonus', STUDIO] },
  { name: 'results, streak', who: 'S', opens: ['StudioCompleteStreak', STUDIO] },
  { name: 'results, goal', who: 'S', opens: ['StudioCompleteGoalReachedScreen', STUDIO] },
  { name: 'results, clips', who: 'S', opens: ['StudioCompleteRecording', STUDIO] },
  {
    name: 'results, teleport',
    who: 'S',
    opens: [
      'StudioCompleteTeleport',
      { ...STUDIO, studio: { nextStudioId: 'lucia-live', nextStudioAuthorId: 'lucia' } },
    ],
  },
  { name: 'results, reminders', who: 'S', opens: ['StudioCompleteReminder', STUDIO] },
  { name: 'results, of a listener', who: 'A', opens: ['StudioCompleteListenerSummary', STUDIO] },
  { name: 'results, audience', who: 'S', opens: ['StudioCompleteAudience', { ...STUDIO, isLight: false }] },
  { name: 'results, feedback', who: 'S', opens: ['StudioFeedback', { ...STUDIO, isLight: true }] },
  { name: 'results, review in the store', who: 'S', opens: ['AppStoreReviewPopover'] },

  { name: 'personalize, lobby', who: 'S', path: '/personalize' },
  { name: 'personalize, avatar', who: 'S', path: '/personalize', taps: ['Avatar'] },
  {
    name: 'personalize, avatar, hair',
    who: 'S',
    path: '/personalize',
    taps: ['Avatar', 'Body', 'Hairstyle'],
  },
  { name: 'personalize, room', who: 'S', path: '/personalize', taps: ['Room'] },
  { name: 'personalize, instrument', who: 'S', path: '/personalize', taps: ['Instrument'] },
  { name: 'shop, storefront', who: 'S', path: '/shop' },
  { name: 'shop, category', who: 'S', path: '/shop/applause' },
  { name: 'shop, wardrobe', who: 'S', path: '/shop/wardrobe' },
  { name: 'shop, item', who: 'S', path: '/shop/applause', taps: [/^Bouquet/] },
  {
    name: 'shop, failed',
    who: 'S',
    path: '/shop',
    fault: { target: 'http-getStorefront', fail: 'internal' },
  },
  {
    name: 'shop, bought',
    who: 'S',
    opens: [
      'ItemPurchased',
      {
        purchasedItem: {
          title: 'Bouquet',
          description: '',
          imageUrl: '/design/oka-images/webp/shop/item_flowers.webp',
        },
        quantity: 2,
      },
    ],
  },
  { name: 'shop, inventory', who: 'S', path: '/inventory' },

  { name: 'progress, dashboard', who: 'S' },
  { name: 'progress, dashboard, cards', who: 'S', scroll: 500 },
  { name: 'progress, dashboard, level', who: 'S', taps: [/^Level /] },
  {
    name: 'progress, dashboard, failed',
    who: 'S',
    scroll: 500,
    fault: { target: 'http-getPlayStats', fail: 'internal' },
  },
  { name: 'progress, dashboard, newcomer', who: 'N', documents: SETTLED },
  { name: 'progress, level', who: 'S', taps: [/^Level /, 'Learn more'] },
  { name: 'progress, league, introduction', who: 'S', taps: [/ league$/] },
  { name: 'progress, league', who: 'S', taps: [/ league$/, 'Next'] },
  { name: 'progress, league, rules', who: 'S', taps: [/ league$/, 'Next', 'Info'] },
  { name: 'profiles, own', who: 'S', path: '/users/me' },
  { name: 'profiles, own, cards', who: 'S', path: '/users/me', scroll: 500 },
  { name: 'profiles, own, newcomer', who: 'N', documents: SETTLED, path: '/users/me' },
  { name: 'profiles, edit', who: 'S', path: '/users/me', taps: ['Edit'] },
  { name: 'profiles, edit, themes', who: 'S', path: '/users/me', taps: ['Edit'], scroll: 700 },
  { name: 'profiles, edit, username', who: 'S', path: '/users/me', taps: ['Edit', /^Username/] },
  { name: 'profiles, groups', who: 'S', opens: ['ProfileGroups'] },
  { name: 'profiles, followers', who: 'S', path: '/users/me', taps: [/ Followers?$/] },
  { name: 'profiles, library', who: 'S', path: '/users/me', taps: [/^Library/] },
  { name: 'profiles, badges', who: 'S', path: '/users/me', taps: [/^Achievements/] },
  { name: 'profiles, badges, one', who: 'S', path: '/users/me', taps: [/^Achievements/, '5 Practice Days'] },
  { name: 'profiles, another', who: 'S', path: '/users/hannah' },
  { name: 'profiles, another, streak', who: 'S', path: '/users/hannah', taps: [/^Current streak/] },
  { name: 'profiles, another, options', who: 'S', path: '/users/hannah', taps: ['More'] },
  { name: 'profiles, missing', who: 'S', path: '/users/nobody' },
  {
    name: 'profiles, failed',
    who: 'S',
    path: '/users/hannah',
    fault: { target: 'read users_public/hannah', fail: 'internal' },
  },

  { name: 'progress, practice log', who: 'S', taps: [PRACTICE] },
  { name: 'progress, practice log, calendar', who: 'S', taps: [PRACTICE, 'Calendar'] },
  { name: 'progress, one day', who: 'S', opens: ['StudiosPlayedOnDay', { userId: 'selma', day: YESTERDAY }] },
  { name: 'progress, recent studios', who: 'S', opens: ['RecentStudios'] },
  { name: 'progress, weekly goal', who: 'S', opens: ['GoalEditScreen'] },
  { name: 'progress, past studio', who: 'S', taps: [PRACTICE, /^Studio, /] },
  { name: 'progress, practice time', who: 'S', path: '/studios-completed' },
  {
    name: 'progress, practice time, failed',
    who: 'S',
    path: '/studios-completed',
    fault: { target: 'read users/selma/user_studios_played', fail: 'internal' },
  },
  { name: 'progress, year', who: 'A', opens: ['YearSummaryScreen'] },
  {
    name: 'progress, year, share',
    who: 'A',
    opens: ['YearSummaryScreen'],
    taps: ['Share your stats'],
  },
  { name: 'progress, studios joined', who: 'S', path: '/studios-attended', scroll: 300 },

  { name: 'works, page', who: 'S', path: `/songs/${CHACONNE}` },
  { name: 'works, page, posts', who: 'S', path: `/songs/${CHACONNE}`, scroll: 500 },
  { name: 'works, page, quiet', who: 'A', path: '/songs/saint-saens-the-swan' },
  { name: 'works, page, private', who: 'S', path: '/songs/selma-lullaby' },
  { name: 'works, page, missing', who: 'S', path: '/songs/nothing' },
  { name: 'works, leaders', who: 'S', path: `/songs/${CHACONNE}`, taps: [/ players$/] },
  { name: 'works, post', who: 'S', path: `/songs/${CHACONNE}/posts/${CHACONNE}-post-1` },
  { name: 'works, question', who: 'S', path: QUESTION },
  { name: 'works, question, options', who: 'S', path: QUESTION, taps: ['More'] },
  { name: 'works, answer', who: 'S', path: QUESTION, taps: ['Share your response', 'Technique'] },
  {
    name: 'works, answer, text',
    who: 'S',
    path: QUESTION,
    taps: ['Share your response', 'Technique', 'Next'],
  },
  { name: 'works, ask', who: 'S', path: `/songs/${CHACONNE}`, taps: ['Ask the community'] },
  { name: 'works, explore', who: 'A', opens: ['ExploreWorks'] },
  { name: 'works, recently played', who: 'A', opens: ['WorksRecent'] },
  { name: 'works, create', who: 'A', opens: ['CreateWork'] },
  { name: 'works, create, piece', who: 'A', opens: ['CreateWork'], taps: ['Piece'] },
  { name: 'works, clips', who: 'S', opens: ['RecordingList'] },
  { name: 'works, clips, of one', who: 'S', opens: ['RecordingList'], taps: [/^Viola Sonata/] },
  {
    name: 'works, clips, player',
    who: 'S',
    opens: ['RecordingList'],
    taps: [/^Viola Sonata/, /^First Movement/],
  },

  { name: 'groups, mine', who: 'S', path: '/groups' },
  { name: 'groups, mine, new', who: 'S', path: '/groups', taps: ['Add'] },
  { name: 'groups, invitations', who: 'S', path: '/group-invites' },
  { name: 'groups, invitations, about', who: 'S', path: '/group-invites', taps: [/^Min-jun Seo invited/] },
  { name: 'groups, invitations, none', who: 'P', path: '/group-invites' },
  {
    name: 'groups, invitations, failed',
    who: 'S',
    path: '/group-invites',
    fault: { target: 'read users/selma/user_group_invites', fail: 'internal' },
  },
  { name: 'groups, public', who: 'S', opens: ['GroupsPublic'] },
  { name: 'groups, preview', who: 'S', path: '/groups/breath-club' },
  { name: 'groups, preview, private', who: 'P', path: '/groups/tuesday-quartet' },
  { name: 'groups, preview, unknown', who: 'S', path: '/groups/nobody' },
  { name: 'groups, chat', who: 'S', path: '/group-chats/bow-and-beyond' },
  { name: 'groups, thread', who: 'S', path: '/group-chats/bow-and-beyond', taps: [/ repl(y|ies)$/] },
  { name: 'groups, highlights', who: 'S', opens: ['GroupHighlights', GROUP] },
  { name: 'groups, picture', who: 'S', opens: ['ImageLightbox', { imageUri: '/pictures/people/selma.svg' }] },
  { name: 'groups, live', who: 'S', path: '/group-chats/bow-and-beyond', taps: ['Live'] },
  { name: 'groups, activity', who: 'S', path: '/group-chats/early-birds', taps: ['Activity'] },
  { name: 'groups, activity, first time', who: 'M', path: '/group-chats/breath-club', taps: ['Activity'] },
  { name: 'groups, details, admin', who: 'S', path: '/group-chats/bow-and-beyond', taps: ['Group details'] },
  {
    name: 'groups, details, member',
    who: 'S',
    path: '/group-chats/early-birds',
    taps: ['Group details'],
    scroll: 400,
  },
  {
    name: 'groups, details, leave',
    who: 'S',
    path: '/group-chats/early-birds',
    taps: ['Group details', 'Leave group'],
  },
  {
    name: 'groups, members',
    who: 'S',
    path: '/group-chats/bow-and-beyond',
    taps: ['Group details', /^Manage members/],
  },
  {
    name: 'groups, members, one',
    who: 'S',
    path: '/group-chats/bow-and-beyond',
    taps: ['Group details', /^Manage members/, 'More about Priya Raman'],
  },
  {
    name: 'groups, activity guide',
    who: 'S',
    path: '/group-chats/bow-and-beyond',
    taps: ['Group details', 'Activity guide'],
  },

  { name: 'quests, all', who: 'A', opens: ['Quests'] },
  { name: 'quests, about', who: 'A', opens: ['AvailableQuestsInfo'] },
  { name: 'quests, home', who: 'S', taps: [/^Quests, /] },
  { name: 'quests, log', who: 'S', opens: ['UserQuestHistory'] },
  { name: 'quests, badges', who: 'S', opens: ['QuestBadgeHome'] },
  { name: 'quests, badge', who: 'S', path: '/users/me', taps: [/^Achievements/, /^Lantern Walk/] },
  { name: 'quests, preview', who: 'A', taps: ['Discover', /^Lantern Walk/] },
  { name: 'quests, find a team', who: 'A', taps: PLEDGE },
  {
    name: 'quests, create a team',
    who: 'A',
    taps: [...PLEDGE, /^Create a new team/, 'Continue', 'Paolo Ferrante'],
  },
  { name: 'quests, team', who: 'S', path: '/quests/pass-selma' },
  { name: 'quests, team, activity', who: 'S', path: '/quests/pass-selma', scroll: 500 },
  { name: 'quests, team, info', who: 'S', path: '/quests/pass-selma', taps: ['Info'] },
  { name: 'quests, team, members', who: 'S', path: '/quests/pass-selma', taps: ['4 teammates'] },
  { name: 'quests, team, invitation', who: 'P', path: '/quests/lanterns-fatima' },
  { name: 'quests, team, pledge', who: 'P', path: '/quests/lanterns-fatima', taps: ['Join team'] },
  { name: 'quests, team, past', who: 'S', path: '/quests/past-24' },
  { name: 'quests, team, unknown', who: 'S', path: '/quests/nobody' },
  { name: 'quests, talk', who: 'S', path: '/quests/pass-selma', taps: [/^Chat, /] },
  { name: 'quests, talk, unread', who: 'S', path: '/quests/pass-selma', taps: [/^Chat, /, '12 unread'] },
  {
    name: 'quests, talk, members',
    who: 'S',
    path: '/quests/pass-selma',
    taps: [/^Chat, /, /active now/],
  },
  {
    name: 'quests, thread',
    who: 'S',
    path: '/quests/pass-selma',
    taps: [/^Chat, /, { hold: 'Does the cat count?' }, 'Message options', 'Reply in thread'],
  },
  {
    name: 'quests, talk, failed',
    who: 'S',
    path: '/quests/pass-selma',
    taps: [/^Chat/],
    fault: { target: 'http-postChatroomAction', fail: 'internal' },
  },

  { name: 'founding, private group', who: 'S', path: '/groups', taps: ['Add', /^Private/] },
  { name: 'founding, public group', who: 'S', path: '/groups', taps: ['Add', /^Public/] },
  {
    name: 'founding, description',
    who: 'S',
    opens: ['GroupCreate', { isPublic: true, screen: 'GroupCreateDetail' }],
  },
  {
    name: 'founding, edit',
    who: 'S',
    path: '/group-chats/tuesday-quartet',
    taps: ['Group details', 'Edit details'],
  },
  {
    name: 'founding, invite',
    who: 'S',
    path: '/group-chats/tuesday-quartet',
    taps: ['Group details', 'Add person'],
  },
  { name: 'invitations, links', who: 'S', path: '/invite-friends' },
  { name: 'invitations, who has come', who: 'S', path: '/invite-friends', taps: [/invited friends/] },
  {
    name: 'invitations, accepted',
    who: 'A',
    path: '/app-invite?inviteFromGroup=bow-and-beyond&inviteFromGroupFromUserId=selma',
  },
  { name: 'company, groups', who: 'P', path: '/group-invites', taps: ['Explore groups'] },
  {
    name: 'company, friends',
    who: 'P',
    path: '/group-invites',
    taps: ['Explore groups', 'Continue', /^Find contacts/, 'Allow'],
  },

  { name: 'challenges, page', who: 'S', path: '/challenges/long-evenings' },
  { name: 'challenges, page, board', who: 'S', path: '/challenges/long-evenings', scroll: 700 },
  { name: 'challenges, page, past', who: 'S', path: '/challenges/open-windows', scroll: 300 },
  { name: 'challenges, page, next', who: 'S', path: '/challenges/bright-mornings' },
  { name: 'challenges, page, unknown', who: 'S', path: '/challenges/nobody' },
  { name: 'challenges, highlights', who: 'A', path: '/challenges/long-evenings/highlights' },
  {
    name: 'challenges, highlights, more',
    who: 'S',
    path: '/challenges/long-evenings/highlights',
    scroll: 2400,
  },
  {
    name: 'challenges, thread',
    who: 'S',
    path: '/challenges/long-evenings/highlights',
    taps: [/^Amara Okoye: Four fifths/],
  },
  {
    name: 'challenges, thread, options',
    who: 'S',
    path: '/challenges/long-evenings/highlights',
    taps: [/^Amara Okoye: Four fifths/, 'More'],
  },
  {
    name: 'challenges, send a highlight',
    who: 'A',
    path: '/challenges/long-evenings/highlights',
    taps: ['Send a highlight'],
  },
  {
    name: 'challenges, guide',
    who: 'S',
    opens: ['Challenge', { challengeId: 'long-evenings', screen: 'Guide' }],
  },
  { name: 'challenges, details', who: 'S', path: '/challenges/long-evenings', taps: ['Info'] },
  {
    name: 'challenges, participants',
    who: 'S',
    path: '/challenges/long-evenings',
    taps: [/ participants?$/],
  },

  { name: 'settings, notifications', who: 'S', taps: NEWS },
  { name: 'settings, notifications, older', who: 'S', taps: NEWS, scroll: 900 },
  {
    name: 'settings, notifications, failed',
    who: 'S',
    taps: NEWS,
    fault: { target: 'read users/selma/notifications', fail: 'internal' },
  },
  { name: 'settings, preferences', who: 'S', taps: [...NEWS, 'Settings'] },
  { name: 'settings, studio alerts', who: 'S', taps: [...NEWS, 'Settings', 'Show studio alerts'] },
  { name: 'settings, reminders', who: 'S', opens: ['SettingsReminders'] },
  { name: 'settings, invitations', who: 'S', opens: ['SettingsInvitations'] },
  { name: 'settings, account', who: 'S', taps: [...DRAWER, 'Account settings'] },
  { name: 'settings, admin', who: 'A', taps: [...DRAWER, 'Admin'] },
  { name: 'settings, admin, onboarding', who: 'A', taps: [...DRAWER, 'Admin', 'Onboarding'] },
  { name: 'settings, support', who: 'S', taps: [...DRAWER, 'Product support'] },
  { name: 'settings, lost studio', who: 'S', taps: [...DRAWER, 'Product support', 'Report lost Studio'] },
  {
    name: 'settings, lost studio, incomplete',
    who: 'S',
    taps: [...DRAWER, 'Product support', 'Report lost Studio', 'Submit'],
  },
  { name: 'settings, report', who: 'S', path: '/users/hannah', taps: ['More', 'Report'] },
  { name: 'settings, report, words', who: 'S', path: '/users/hannah', taps: ['More', 'Report', 'Spam'] },
];
