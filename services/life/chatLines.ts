/** Messages that open a conversation. */
export const NEWS: readonly string[] = [
  'Anybody else practising tonight?',
  'Ten minutes in, and my scales and I are on speaking terms again',
  'Note to self: the slow movement is not a warm-up',
  'I’ve just found my good pencil inside the piano score. It had been holding the page since spring.',
  'Who wants to swap favourite études this week?',
  'Today’s discovery: bar one is much easier after bar two',
  'My teacher said “interesting”. Should I worry?',
  'Opening a studio after dinner. Bring your own silence!',
  'Five days in a row! The sixth is looking at me funny',
  'Does anyone have a trick for page turns with no hands left?',
  'The metronome won today. Rematch tomorrow.',
  'I played the piece for my plants. One of them leaned in.',
  'What’s everybody working on? I need some courage',
  'Found a wrong note that’s better than the right one',
  'Rehearsal moved to seven, in case you were on your way 😅',
  'I recorded myself. I’d like to speak to whoever tuned that.',
];

/** Answers to messages without a question. */
export const ANSWERS: readonly string[] = [
  'Same here!',
  'Count me in',
  'Ha, I needed that today',
  'That sounds like a plan',
  'I was just about to say so',
  'You’re doing great, keep going!',
  'Tell us more after practice',
  'This is why I like this group',
  'Writing that on my music stand',
  'Oh, I know the feeling',
  'Love it 🎶',
  'See you there, then!',
];

/** Answers to questions. */
export const REPLIES: readonly string[] = [
  'Slowly, and with tea. That’s my answer to everything',
  'Good question! I’d try it on Sunday',
  'Yes! Well, mostly',
  'I’d ask Hannah, she knows these things',
  'Only on days that end in y',
  'Not yet, but you’ve given me an idea',
  'Let me think about it over a long tone',
  'I say go for it',
];
