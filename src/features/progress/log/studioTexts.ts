/*
 * Turns a studio record into the texts on its card, with one function for each kind of list. The
 * functions keep no state, so the name of the signed-in user has to be passed in where a text
 * depends on it. A text that doesn't apply is left undefined, and the card then leaves it out or
 * fills its place.
 */
import type { ListenedStudioRecord, PlayedStudioRecord } from '@/data/progress/contract/practiceLog';
import { formatHHMMfromMins } from '@/format/durations';
import { formatPluralString } from '@/format/numbers';
import { getDisplayName } from '@/ui/people/UserName';

/** The texts on a studio's card in a log. */
export interface StudioTexts {
  title: string;
  subtitle?: string;
  body?: string;
  footer?: string;
}

/**
 * The order of the checks matters: a private performance is a "Performance", and a private session
 * is a "Private studio", not a "Studio class".
 */
const getKind = ({ isPerformance, isPrivate, isSession }: PlayedStudioRecord) => {
  if (isPerformance) return 'Performance';
  if (isPrivate) return 'Private studio';
  return isSession ? 'Studio class' : 'Studio';
};

/** For a practice log. `myName` is the name of the signed-in user. */
export function getPlayedTexts(studio: PlayedStudioRecord, myName: string): StudioTexts {
  const { bio, isSession, sessionAuthorName, totalMinutes, recordingCount } = studio;
  const host = sessionAuthorName === myName ? 'You' : sessionAuthorName;
  const time = formatHHMMfromMins(totalMinutes);
  // With no recordings this adds nothing, so the footer is the time alone. A session shows
  // neither, as its footer is a fixed text.
  const recordings = recordingCount > 0 ? ` • ${formatPluralString(recordingCount, 'recording')}` : '';
  return {
    title: getKind(studio),
    subtitle: isSession && sessionAuthorName ? `Hosted by ${host}` : undefined,
    body: bio,
    footer: isSession ? '30 min' : time + recordings,
  };
}

/** For the list of practice times. */
export function getTimeTexts(studio: PlayedStudioRecord, myName: string): StudioTexts {
  const { bio, isSession, sessionAuthorName, totalMinutes } = studio;
  const kind = getKind(studio);
  // A session that is private or a performance keeps its kind as the footer, and so does the
  // user's own class. Just a class hosted by someone else names the host.
  const isHosted = kind === 'Studio class' && sessionAuthorName && sessionAuthorName !== myName;
  return {
    title: isSession ? '30m' : formatHHMMfromMins(totalMinutes),
    body: bio,
    footer: isHosted ? `${sessionAuthorName}'s studio class` : kind,
  };
}

/** For the list of studios that the user has listened to. */
export function getVisitedTexts(studio: ListenedStudioRecord): StudioTexts {
  const { author, bio, isSession, totalMinutes } = studio;
  const name = author ? getDisplayName(author) : '';
  // Neither result has a footer, so the card shows the body in the footer's place.
  if (isSession) return { title: 'Studio class', subtitle: `Hosted by ${name}`, body: bio };
  return { title: name, body: `Joined for ${formatHHMMfromMins(totalMinutes)}` };
}
