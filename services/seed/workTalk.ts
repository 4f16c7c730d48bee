/*
 * Holds the sample conversations about works as plain data: questions with answers, free posts,
 * and short comments below them. Ages are given in days and people by uid, so the texts stay fresh
 * whenever the data is seeded. makeWorkTalkDocuments walks the list, turns ages into dates and
 * positions into ids, and fills in defaults for what is left out here.
 */
import type { Instrument } from '@/data/users/contract/instruments';

/** What the community has written about a work, latest last. */
interface WorkTalk {
  /**
   * Must equal the id of an entry in WORKS, which is made from the last word of the composer and
   * the name: "One new page a day" with "Sight-reading" gives "day-sight-reading". If it matches
   * none, the notifications carry an empty group name.
   */
  workId: string;
  questions?: readonly TalkQuestion[];
  posts?: readonly TalkPost[];
}

interface Talk {
  uid: string;
  body: string;
  /**
   * Counted back from the time of seeding. An answer needs a smaller number than its question to
   * come after it, as with 21 for the first question and 20 and 18 for its answers.
   */
  daysAgo: number;
  /**
   * Stored as "music" if left out.
   */
  instrument?: Instrument;
  /**
   * The uids of the voters. The count is the length of this list while the votes are stored by
   * uid, so a name given twice would make the two differ.
   */
  upvotes?: readonly string[];
}

export interface TalkPost extends Talk {
  tags: readonly string[];
  /**
   * A number, not a list: 3 produces three addresses, made from the post's id and ending in -1 to
   * -3.
   */
  pictures?: number;
  /**
   * Comments carry no date of their own. They follow the post at one-hour steps, so a post needs
   * to be more hours old than it has comments, or the last ones would lie in the future.
   */
  comments?: readonly { uid: string; body: string }[];
}

interface TalkQuestion extends Talk {
  /**
   * Answers have the shape of posts, so they can have tags, pictures and comments as well. Their
   * number is stored as the question's answerCount.
   */
  answers?: readonly TalkPost[];
}

/**
 * The position in each list becomes part of the document id and of the picture addresses. Adding
 * at the end is harmless to the others, but inserting or removing an entry renames those after it,
 * and their pictures must be renamed too.
 */
export const WORK_TALK: readonly WorkTalk[] = [
  {
    workId: 'bach-partita-no-2-in-d-minor-chaconne',
    questions: [
      {
        uid: 'priya',
        body: 'How do you keep the three-part chords from sounding like somebody chopping wood?',
        daysAgo: 21,
        instrument: 'violin',
        upvotes: ['selma', 'amara'],
        answers: [
          {
            uid: 'amara',
            body: 'Two and two, with the middle string as the hinge. And less bow than you think: let the arm fall instead of pushing.',
            daysAgo: 20,
            tags: ['Technique', 'Tricks & tips'],
            upvotes: ['priya', 'selma', 'hannah'],
            comments: [{ uid: 'priya', body: 'The hinge did it. Thank you!' }],
          },
          {
            uid: 'lucia',
            body: 'On the guitar they simply ring, which is cheating. Still: sing the top voice alone first.',
            daysAgo: 18,
            instrument: 'guitar',
            tags: ['Interpretation'],
          },
        ],
      },
      {
        uid: 'selma',
        body: 'Does anybody take a breath before the D major section, or do you go straight on?',
        daysAgo: 6,
        instrument: 'violin',
        upvotes: ['priya'],
        answers: [
          {
            uid: 'hannah',
            body: 'I wait until the last D minor chord has left the room. It is the only place in fifteen minutes where nobody is in a hurry.',
            daysAgo: 5,
            instrument: 'cello',
            tags: ['Interpretation', 'My experience'],
            pictures: 1,
            upvotes: ['selma', 'amara'],
          },
        ],
      },
      { uid: 'jamal', body: 'Which recording should I start with if I know nothing about it?', daysAgo: 2 },
    ],
    posts: [
      {
        uid: 'selma',
        body: 'A year with this piece, and my part looks like a crime scene. Page one, two and three.',
        daysAgo: 12,
        instrument: 'violin',
        tags: ['My experience'],
        pictures: 3,
        upvotes: ['priya', 'amara', 'lucia', 'hannah'],
        comments: [
          { uid: 'lucia', body: 'Frame page two.' },
          { uid: 'priya', body: 'Mine says “breathe!!” in the same bar.' },
        ],
      },
      {
        uid: 'lucia',
        body: 'The facsimile is at manuscripts.example/chaconne: look at how he draws the beams, they already phrase it for you.',
        daysAgo: 9,
        instrument: 'guitar',
        tags: ['Resources', 'Trivia'],
        upvotes: ['selma'],
      },
    ],
  },
  {
    workId: 'tchaikovsky-violin-concerto-in-d-major-canzonetta',
    questions: [
      {
        uid: 'priya',
        body: 'With the mute or without, when you practise it at home?',
        daysAgo: 4,
        instrument: 'violin',
      },
    ],
    posts: [
      {
        uid: 'priya',
        body: 'Try it once with the slowest bow that still speaks. The long notes grow by themselves afterwards.',
        daysAgo: 3,
        instrument: 'violin',
        tags: ['Technique'],
        pictures: 1,
        upvotes: ['selma'],
      },
    ],
  },
  {
    workId: 'day-sight-reading',
    posts: [
      {
        uid: 'grace',
        body: 'Rule of the house: no stopping, whatever happens. Wrong notes are free, a lost beat costs a biscuit.',
        daysAgo: 8,
        instrument: 'piano',
        tags: ['Tricks & tips', 'General'],
        upvotes: ['selma', 'paolo', 'minjun', 'sam', 'kai'],
        comments: [{ uid: 'sam', body: 'I am out of biscuits.' }],
      },
    ],
  },
  {
    workId: 'chopin-nocturne-in-e-flat-major-op-9-no-2',
    questions: [
      {
        uid: 'paolo',
        body: 'How far may the left hand follow when the right one lingers?',
        daysAgo: 5,
        instrument: 'piano',
        answers: [
          {
            uid: 'minjun',
            body: 'Not at all, says Chopin. A little, says everybody who has ever played it.',
            daysAgo: 4,
            instrument: 'piano',
            tags: ['Interpretation'],
            upvotes: ['paolo'],
          },
        ],
      },
    ],
  },
];
