import {
  initialSession,
  isUserGone,
  type SessionEvent,
  type SessionState,
  sessionReducer,
} from '@/base/session/sessionReducer';

const ann = 'ann';
const bob = 'bob';
const signIn: SessionEvent[] = [{ type: 'reported', uid: ann }];
const letIn: SessionEvent[] = [
  ...signIn,
  { type: 'startSettled', uid: ann },
  { type: 'recordRead', uid: ann },
];

const run = (events: SessionEvent[]): SessionState => events.reduce(sessionReducer, initialSession);

test.each<[string, SessionEvent[], string]>([
  ['nothing reported', [], 'unknown'],
  ['nobody signed in', [{ type: 'reported', uid: null }], 'signedOut'],
  ['signed in, data on its way', signIn, 'loading'],
  ['the record alone does not open the app', [...signIn, { type: 'recordRead', uid: ann }], 'loading'],
  ['record and start-up data are there', letIn, 'in'],
  [
    'the record cannot be read',
    [...signIn, { type: 'recordFailed', uid: ann }, { type: 'startSettled', uid: ann }],
    'failed',
  ],
  ['a later failure does not close the app', [...letIn, { type: 'recordFailed', uid: ann }], 'in'],
  ['a refreshed token does not close the app', [...letIn, { type: 'reported', uid: ann }], 'in'],
  ['another account starts over', [...letIn, { type: 'reported', uid: bob }], 'loading'],
  [
    'the record of the previous user does not open the app for the next one',
    [
      ...letIn,
      { type: 'reported', uid: bob },
      { type: 'startSettled', uid: bob },
      { type: 'recordRead', uid: ann },
    ],
    'loading',
  ],
  [
    'an account made in a flow waits for the end of the flow',
    [{ type: 'reported', uid: null }, { type: 'flowStarted' }, { type: 'reported', uid: ann }],
    'flow',
  ],
  [
    'a flow that ends without an account is signed out',
    [
      { type: 'reported', uid: null },
      { type: 'flowStarted' },
      { type: 'reported', uid: ann },
      { type: 'reported', uid: null },
      { type: 'flowEnded', uid: null },
    ],
    'signedOut',
  ],
  [
    'a flow that ends with an account loads it',
    [
      { type: 'reported', uid: null },
      { type: 'flowStarted' },
      { type: 'reported', uid: ann },
      { type: 'flowEnded', uid: ann },
    ],
    'loading',
  ],
  [
    'a flow that ends before its account is reported waits for the report',
    [{ type: 'reported', uid: null }, { type: 'flowStarted' }, { type: 'flowEnded', uid: ann }],
    'flow',
  ],
  [
    'the late report of a flow that is over loads the account',
    [
      { type: 'reported', uid: null },
      { type: 'flowStarted' },
      { type: 'flowEnded', uid: ann },
      { type: 'reported', uid: ann },
    ],
    'loading',
  ],
  [
    'the service ends the session while the user document cannot be stored',
    [
      { type: 'reported', uid: null },
      { type: 'flowStarted' },
      { type: 'reported', uid: ann },
      { type: 'flowStuck' },
      { type: 'reported', uid: null },
      { type: 'flowEnded', uid: null },
    ],
    'signedOut',
  ],
  [
    'a retry after a failed start',
    [
      ...signIn,
      { type: 'startSettled', uid: ann },
      { type: 'recordFailed', uid: ann },
      { type: 'retried' },
      { type: 'recordRead', uid: ann },
    ],
    'in',
  ],
])('%s', (_, events, phase) => {
  expect(run(events).phase).toBe(phase);
});

test('a user is gone when signed out or replaced, not when the same one is reported again', () => {
  const before = run(letIn);
  expect(isUserGone(before, sessionReducer(before, { type: 'reported', uid: null }))).toBe(true);
  expect(isUserGone(before, sessionReducer(before, { type: 'reported', uid: bob }))).toBe(true);
  expect(isUserGone(before, sessionReducer(before, { type: 'reported', uid: ann }))).toBe(false);
});
