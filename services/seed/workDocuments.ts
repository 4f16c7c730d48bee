/*
 * Derives the documents about works from the studios in which they were played: totals for each
 * work, each player's share, and the personal libraries of members and crowd. Members' entries are
 * written along with the totals, the crowd's by a separate call that touches no song document. The
 * catalogue comes from a fixed list and needs no studios.
 */
import { CROWD } from './crowd';
import { MEMBERS, type Person, toPortraitAddress } from './people';
import { getJoinTime, getRepertoire, type PlayedStudio } from './playStudios';
import type { Documents } from './SeedData';
import { toSongDocument } from './studioDocuments';
import { CATALOGUE, type SeedWork, toCatalogueId, WORKS } from './works';

const FEATURED_COUNT = 12;

/**
 * The result is undefined without studios, and callers handle that: a library entry falls back to
 * the time of joining. The sort works on the array that map made, so the input keeps its order.
 */
const getLastTime = (studios: readonly PlayedStudio[]) =>
  studios
    .map(({ end }) => end)
    .sort((a, b) => +a - +b)
    .at(-1);

/**
 * A studio's minutes are shared equally among its works, and rounding waits until the sum. Two
 * studios of 50 minutes with three works each give 33; rounding each share first would give 34.
 */
const sumMinutes = (studios: readonly PlayedStudio[]) =>
  Math.round(studios.reduce((sum, { minutes, works }) => sum + minutes / works.length, 0));

const toSong = (work: SeedWork) => ({
  ...toSongDocument(work),
  imageUrl: `/pictures/works/${work.id}.svg`,
});

/** An entry in a person's own library, with figures from the studios in which the work was played. */
const toLibraryEntry = (work: SeedWork, person: Person, studios: readonly PlayedStudio[], now: Date) => ({
  ...toSong(work),
  playCount: studios.length,
  totalMinutes: sumMinutes(studios),
  timeUpdated: getLastTime(studios) ?? getJoinTime(person, now),
  isRemoved: false,
});

/** Works with their total figures, each player's share, and everybody's own library. */
export function makeWorkDocuments(studios: readonly PlayedStudio[], now: Date): Documents {
  const documents: Documents = {};
  const repertoires = MEMBERS.map((person) => ({ person, repertoire: getRepertoire(person) }));
  // The works are compared by identity, so the studios must hold the very objects from WORKS; a
  // copy with the same id would count as not played.
  const played = WORKS.map((work) => ({ work, of: studios.filter(({ works }) => works.includes(work)) }));
  // Copied before sorting because played must keep its order. Equal counts stay in the order of
  // WORKS, and works without plays fill the places if fewer than FEATURED_COUNT were played.
  const popular = [...played].sort((a, b) => b.of.length - a.of.length).slice(0, FEATURED_COUNT);

  for (const { work, of } of played) {
    // A Set keeps the first occurrence, so sorting by the latest end first leaves each player
    // once, at the place of their most recent studio. The avatars below rely on that when they
    // take the first five.
    const players = [...new Set([...of].sort((a, b) => +b.end - +a.end).map(({ author }) => author))];
    documents[`songs/${work.id}`] = {
      ...toSong(work),
      playCount: of.length,
      playerCount: players.length,
      // The latest player comes last.
      playerAvatars: players
        .slice(0, 5)
        .reverse()
        .map(({ uid }) => toPortraitAddress(uid)),
      totalMinutes: sumMinutes(of),
      ...(of.length > 0 && { timeUpdated: getLastTime(of) }),
      isActivated: popular.some((entry) => entry.work === work),
      facts: [...(work.facts ?? [])],
    };
    // A library lists the whole repertoire, including works not played yet, with zero counts. The
    // song_players entry needs at least one studio, and takes its figures from the library entry
    // so that both match.
    for (const { person } of repertoires.filter(({ repertoire }) => repertoire.includes(work))) {
      const own = of.filter(({ author }) => author === person);
      const entry = toLibraryEntry(work, person, own, now);
      documents[`users/${person.uid}/user_songs/${work.id}`] = entry;
      if (own.length > 0) {
        documents[`songs/${work.id}/song_players/${person.uid}`] = {
          totalMinutes: entry.totalMinutes,
          timeUpdated: entry.timeUpdated,
          isAlert: false,
        };
      }
    }
  }
  return documents;
}

/**
 * Writes the same kind of library entry as for members, but no song_players documents. A person
 * without studios still gets their repertoire, dated by when they joined.
 */
export function makeCrowdLibraries(studios: readonly PlayedStudio[], now: Date): Documents {
  const documents: Documents = {};
  for (const person of CROWD) {
    const own = studios.filter(({ author }) => author === person);
    for (const work of getRepertoire(person)) {
      const played = own.filter(({ works }) => works.includes(work));
      documents[`users/${person.uid}/user_songs/${work.id}`] = toLibraryEntry(work, person, played, now);
    }
  }
  return documents;
}

/** Recordings from outside the community, which searches add to its own works. Stored in catalogue/{id}. */
export function makeCatalogueDocuments(): Documents {
  return Object.fromEntries(
    CATALOGUE.map(([artist, name]) => {
      const id = toCatalogueId(artist, name);
      return [`catalogue/${id}`, { name, artist, imageUrl: `/pictures/works/${id}.svg` }];
    }),
  );
}
