/*
 * Turns a path of the asset host into a file body: a stored MP4 clip, or an SVG drawn on the spot.
 * drawPicture strips the ending and tries ROUTES from top to bottom, and the first pattern that
 * matches decides, even when its drawing comes back as null. Narrow patterns must therefore stand
 * above the catch-all ones, as CustomizeLobbyRoom does above the general webp route. Null means
 * that there is no such picture.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { drawAvatar } from '../scenes/drawAvatar';
import { drawFitting, drawOption } from '../scenes/drawOption';
import { drawPortrait } from '../scenes/drawPortrait';
import { INSTRUMENT_PICTURES } from '../scenes/instruments/pictures';
import { drawSvg } from '../scenes/svg/drawSvg';
import { CROWD } from '../seed/crowd';
import { PEOPLE } from '../seed/people';
import { getAvatarConfiguration } from '../seed/userDocuments';
import { drawBadge, drawChallengeBadge } from './badges';
import { CLIPS, STILLS } from './clips';
import { drawCover } from './covers';
import { drawBanner } from './illustrations';
import { drawGem } from './leagues';
import { INK } from './motifs';
import { FURTHER, ILLUSTRATIONS, type Named, NUMBERED, SHARE_SIGNS, SIGNS } from './namedPictures';
import { drawQuestSign } from './quests';
import { drawScore } from './scores';
import { drawHeadphones, drawMeter } from './signs';
import {
  drawArtwork,
  drawPaper,
  drawProfileBackground,
  drawRays,
  drawRoomProgress,
  drawThemeBorder,
  drawThemeCircle,
} from './textures';

/**
 * `type` is the MIME type. Drawings have a string body, clips a Buffer.
 */
interface PictureFile {
  type: string;
  body: string | Buffer;
}

/**
 * Without sizes the canvas is 200 by 200; with a width alone it is a square of that width.
 */
const svg = (content: string, width = 200, height = width) => drawSvg([0, 0, width, height], content);

/**
 * An entry is either a drawing function for the default canvas or a tuple of function, width and
 * height. If the tuple has no height, svg falls back to a square. Inherited keys count as unknown
 * names and give null.
 */
function drawNamed(table: Readonly<Record<string, Named>>, name: string): string | null {
  const entry = Object.hasOwn(table, name) ? table[name] : undefined;
  if (!entry) return null;
  return typeof entry === 'function' ? svg(entry()) : svg(entry[0](), entry[1], entry[2]);
}

/**
 * `listening` is answered before the lookup because it has its own drawing. Other tags must be
 * keys of INSTRUMENT_PICTURES, so drawOption isn't called for an unknown one.
 */
function drawInstrumentTile(tag: string): string | null {
  if (tag === 'listening') return svg(drawHeadphones());
  return Object.hasOwn(INSTRUMENT_PICTURES, tag) ? drawOption('instrument', tag) : null;
}

/**
 * PEOPLE is searched before CROWD, so it wins if both hold the uid. An unknown uid is handed to
 * drawPortrait itself, so it gets a portrait instead of null.
 */
function drawPerson(uid: string): string {
  const person = [...PEOPLE, ...CROWD].find((candidate) => candidate.uid === uid);
  return drawPortrait(person ? getAvatarConfiguration(person) : uid);
}

/**
 * STILLS translates some names into clip names; a name it lacks is tried as a clip name directly.
 * The picture is the clip's own draw function called with its `still` value, on a 300 square.
 */
function drawStill(name: string): string | null {
  const clipName = Object.hasOwn(STILLS, name) ? (STILLS[name] ?? '') : name;
  const clip = Object.hasOwn(CLIPS, clipName) ? CLIPS[clipName] : undefined;
  return clip ? svg(clip.draw(clip.still), 300) : null;
}

const TEXTURES: Readonly<Record<string, (index: number) => string>> = {
  'grad-bkgd': (index) => svg(drawProfileBackground(index), 400, 300),
  'grad-border': (index) => svg(drawThemeBorder(index)),
  'grad-circle': (index) => svg(drawThemeCircle(index)),
};

/**
 * The order matters, since numbers in addresses count from 1: `roomcolor-2` gives `sunset_6`. A
 * value without an entry is used as it is, so `roomcolor-bloom` gives `bloom_6`.
 */
const ROOM_COLORS = ['aurora', 'sunset', 'sunrise', 'bloom'];

/** Draws what the groups of the pattern name. The address's query follows them. */
type Route = readonly [pattern: RegExp, draw: (...names: string[]) => string | null];

/** Addresses of the asset host, without the file extension. */
const ROUTES: readonly Route[] = [
  [/^\/pictures\/people\/(.+)$/, drawPerson],
  [/^\/pictures\/groups\/(.+)$/, (id) => svg(drawCover(id), 600, 315)],
  [/^\/pictures\/works\/(.+)$/, (id) => svg(drawArtwork(id))],
  [/^\/pictures\/quests\/(.+)$/, (id) => svg(drawQuestSign(id))],
  [/^\/pictures\/scores\/(.+)$/, (id) => svg(drawScore(id), 600, 315)],

  [/^\/design\/oka-images\/webp\/gems\/league-(\d+)$/, (league) => svg(drawGem(Number(league)))],
  [
    /^\/design\/oka-images\/webp\/room-colors\/roomcolor-(\w+)$/,
    (color) => drawOption('room', 'room_01', `${ROOM_COLORS[Number(color) - 1] ?? color}_6`),
  ],
  [/^\/design\/oka-images\/webp\/CustomizeLobbyRoom$/, () => drawOption('room', 'room_02', 'aurora_6')],
  [/^\/design\/oka-images\/webp\/SampleUser$/, () => drawPortrait('mara-quillon')],
  [/^\/design\/oka-images\/webp\/(.+)$/, (name) => drawNamed(SIGNS, name) ?? drawInstrumentTile(name)],
  [/^\/design\/oka-images\/personalize\/RoomRays$/, () => svg(drawRays(), 400, 800)],
  [
    /^\/design\/oka-images\/personalize\/ProgressRoom_(\d)-6$/,
    (step) => svg(drawRoomProgress(Number(step)), 400, 48),
  ],
  [/^\/design\/oka-images\/(.+)$/, (name) => drawNamed(FURTHER, name)],

  [/^\/design\/oka-instruments\/(.+)$/, drawInstrumentTile],
  [/^\/design\/illus\/(.+)$/, (name) => drawNamed(ILLUSTRATIONS, name)],
  [/^\/design\/icons\/(\d+)$/, (id) => drawNamed(NUMBERED, id)],
  [
    /^\/design\/texture\/paper(Primary|PrimaryDark)$/,
    (texture) => svg(drawPaper(texture === 'PrimaryDark'), 800),
  ],
  [/^\/design\/texture\/(grad-\w+)-(\d+)$/, (kind, index) => TEXTURES[kind]?.(Number(index)) ?? null],
  [
    /^\/design\/rings-sm\/ring_sm_(none|complete)$/,
    (state) => svg(drawMeter(state === 'complete' ? 1 : 0, INK.amber, '')),
  ],
  [/^\/design\/oka-share\/VirelBanner$/, () => svg(drawBanner(), 1200, 630)],
  [/^\/design\/oka-share\/Share(\w+)$/, (name) => drawNamed(SHARE_SIGNS, name)],

  [/^\/design\/oka-badges\/Challenges\/(.+)\/Default$/, (id) => svg(drawChallengeBadge(id))],
  [
    /^\/design\/oka-badges\/\w+\/([\w-]+)\/(Earned|Unearned)$/,
    (tag, state) => {
      // A null badge skips the svg wrapper and reaches drawPicture as null.
      const badge = drawBadge(tag, state === 'Earned');
      return badge && svg(badge);
    },
  ],

  [/^\/design\/ilsen\/hairstyles\/(\w+)\/(\w+)$/, (style, color) => drawOption('hair', style, color)],
  [
    /^\/design\/ilsen\/bodies\/(\w+)$/,
    (id) => (id.startsWith('body') ? drawAvatar({ body: id }) : drawOption('skinTone', id)),
  ],
  [/^\/design\/ilsen\/accessories\/(\w+)$/, (id) => drawOption('accessory', id)],
  [/^\/design\/ilsen\/outfits\/outfit_separates\/(\w+)$/, (id) => drawOption('outfitSeparate', id)],
  [
    /^\/design\/ilsen\/outfits\/outfit_separates\/(\w+)\/outfitcolor-01$/,
    (id, look) => drawFitting(id, Object.fromEntries(new URLSearchParams(look))),
  ],
  [/^\/design\/ilsen\/outfits\/(\w+)\/outfitcolor-01$/, (id) => drawOption('outfit', id)],
  [/^\/design\/ilsen\/rooms\/stage-(\w+)$/, (id) => drawOption('stage', id)],
  [
    /^\/design\/ilsen\/rooms\/(room_\w+?)_([a-z]+)_(\d)-6$/,
    (room, theme, step) => drawOption('room', room, `${theme}_${step}`),
  ],

  [/^\/design\/oka-videos\/(\w+)$/, drawStill],
];

/**
 * The name goes into a file path only if it is a key of CLIPS. The read is synchronous and throws
 * if a listed clip has no file.
 */
function readClip(name: string): PictureFile | null {
  return Object.hasOwn(CLIPS, name)
    ? { type: 'video/mp4', body: readFileSync(join(__dirname, 'clips', `${name}.mp4`)) }
    : null;
}

/**
 * Answers paths of the asset host, such as "/design/icons/187.webp", with a drawing made from the name. The
 * query may describe the avatar that wears a piece of clothing.
 */
export function drawPicture(path: string, query = new URLSearchParams()): PictureFile | null {
  // `/design/icons/187.webp` splits into `/design/icons/187` and `webp`. With another ending, or
  // none, the name stays empty; every route needs a leading slash, so the result is null.
  const [, name = '', ending] = /^(.+)\.(webp|png|jpg|svg|mp4)$/.exec(path) ?? [];
  // Clips return before the routes are tried. One trailing underscore is dropped, so
  // `/design/oka-videos/name_.mp4` looks up `name`.
  if (ending === 'mp4') return readClip(name.replace(/^\/design\/oka-videos\//, '').replace(/_$/, ''));
  for (const [pattern, draw] of ROUTES) {
    const match = pattern.exec(name);
    if (match) {
      // slice(1) leaves out the full match and keeps the groups. The query comes last, so a
      // pattern with one group receives it as the second argument, as the drawFitting route
      // expects; functions with fewer parameters ignore it.
      const body = draw(...match.slice(1), query.toString());
      // The type is SVG even when the address ends in webp, png or jpg.
      return body === null ? null : { type: 'image/svg+xml', body };
    }
  }
  return null;
}
