/**
 * Writes src/theme/icons/ICON_SVG.ts from the Phosphor icons (MIT) and the few drawings of our own below.
 * Needed only when an icon is added or changed:
 *
 *   npm install --no-save @phosphor-icons/core@2.1.1 svgo@4 svgpath@2
 *   node tools/icons.mjs && npx biome check --write src/theme/icons
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { optimize } from 'svgo';
import svgpath from 'svgpath';

const assets = 'node_modules/@phosphor-icons/core/assets';

/** Side of the square that an icon is drawn for, with the weight whose lines come closest to 1.5 points. */
const squares = {
  xs: { side: 20, weight: 'regular' },
  s: { side: 24, weight: 'regular' },
  m: { side: 32, weight: 'light' },
};

/** Our names and Phosphor's, with a weight where it isn't the square's: "fill" for solid shapes. */
const phosphor = {
  xs: {
    ArrowBendUpRight_XS: 'arrow-bend-up-right',
    ArrowFatDownFilled_XS: 'arrow-fat-down fill',
    ArrowFatDown_XS: 'arrow-fat-down',
    ArrowFatUpFilled_XS: 'arrow-fat-up fill',
    ArrowFatUp_XS: 'arrow-fat-up',
    ArrowUp_XS: 'arrow-up',
    ChatTeardropText_XS: 'chat-teardrop-text',
    ChevronRight_XS: 'caret-right',
    Clip_XS: 'film-strip',
    Clock_XS: 'clock',
    CrownFilled_XS: 'crown-simple fill',
    EyeClosed_XS: 'eye-slash',
    Flame_XS: 'fire fill',
    Lightning_XS: 'lightning fill',
    LockSimple_XS: 'lock-simple',
    Minus_XS: 'minus',
    Moon: 'moon',
    Pencil_XS: 'pencil-simple',
    Pin_XS: 'push-pin',
    Plus_XS: 'plus',
    Sparkle_XS: 'sparkle',
    Timer_XS: 'timer',
    UserCircle_XS: 'user-circle',
    UserType_XS: 'graduation-cap fill',
    User_XS: 'user',
    Wand_XS: 'magic-wand',
  },
  s: {
    ArrowLeft_S: 'arrow-left',
    Bell_S: 'bell',
    BookWithBookmark_S: 'book-bookmark',
    BugBeetle_S: 'bug-beetle',
    CalendarSimple: 'calendar-blank',
    ChatBubble_S_Filled: 'chat-teardrop fill',
    CheckWithCircle_S: 'check-circle',
    Checkmark: 'check',
    Checkmark_S: 'check',
    ChevronDown_S: 'caret-down',
    ChevronRight_S: 'caret-right',
    ClipReel_S: 'film-reel',
    Clock_S: 'clock',
    Confetti_S: 'confetti',
    DotsHorizontal_S: 'dots-three bold',
    Envelope_S: 'envelope-simple',
    Exit_S: 'sign-out',
    EyeClosed_S: 'eye-slash',
    EyeOpen_S: 'eye',
    Flame_S: 'fire fill',
    Globe_S: 'globe-simple',
    GoldenHour_S: 'sun-horizon',
    HandWaving_S: 'hand-waving',
    Heart_S_Active: 'heart fill',
    Heart_S_Default: 'heart',
    Level_S: 'chart-bar',
    Lightning_S: 'lightning fill',
    List: 'list-bullets',
    Lock_S: 'lock-simple',
    Medal_S: 'medal',
    MusicNote_S: 'music-note',
    MusicNote_S_Filled: 'music-note fill',
    Pencil_S: 'pencil-simple',
    People_S: 'users',
    Plus_S: 'plus',
    Search_S: 'magnifying-glass',
    Share_S: 'share-fat',
    Sparkle_S: 'sparkle',
    Teleport_S: 'spiral',
    Timer_S: 'timer',
    Trophy_S: 'trophy',
    UserType_S: 'graduation-cap fill',
    Wrench: 'wrench',
    XWithCircleFilled_S: 'x-circle fill',
    XWithCircle_S: 'x-circle',
  },
  m: {
    Archive: 'archive',
    ArrowLeft: 'arrow-left',
    Bell: 'bell',
    Block: 'prohibit',
    Bookmark: 'bookmark-simple',
    Calendar: 'calendar-dots',
    Chat: 'chats-teardrop',
    ChatBubble: 'chat-teardrop',
    ChatCrossed: 'chat-teardrop-slash',
    CheckeredFlag: 'flag-checkered',
    ClipReel: 'film-reel',
    Clock: 'clock',
    Coffee: 'coffee',
    CoffeeFilled: 'coffee fill',
    ComposerImage: 'image',
    Copy: 'copy',
    Crown: 'crown-simple',
    Dashboard_Active: 'user fill',
    DotsHorizontal: 'dots-three bold',
    Envelope: 'envelope-simple',
    Envelope_Open: 'envelope-simple-open',
    Exit: 'sign-out',
    EyeClosed: 'eye-slash',
    Filter: 'funnel-simple',
    Flag: 'flag',
    Flame: 'fire fill',
    Gear: 'gear-six',
    Gift: 'gift',
    Globe: 'globe-simple',
    Handshake: 'handshake',
    Heart: 'heart',
    Image: 'image',
    Info: 'info',
    Lightning: 'lightning fill',
    LightningOutline: 'lightning',
    Link: 'link-simple',
    ListPlus: 'list-plus',
    Lock: 'lock-simple',
    LockOpen: 'lock-simple-open',
    Medal: 'medal',
    Menu: 'list',
    Minus: 'minus',
    MinusCircle: 'minus-circle',
    MusicNote: 'music-note',
    Pencil: 'pencil-simple',
    People: 'users',
    PeopleFilled: 'users fill',
    PersonWithPlus: 'user-plus',
    Pin: 'push-pin',
    Planet: 'planet',
    Planet_Default: 'planet',
    Plus: 'plus',
    PlusWithSquare: 'plus-square',
    Record: 'record',
    Scroll: 'scroll',
    Search_Default: 'magnifying-glass',
    SendButton: 'paper-plane-tilt',
    Share: 'share-fat',
    Shield: 'shield',
    Sparkle: 'sparkle',
    SparkleSolid: 'sparkle fill',
    Star: 'star',
    StarFilled: 'star fill',
    Timer: 'timer',
    Trash: 'trash-simple',
    Trophy: 'trophy',
    UserCircle: 'user-circle',
    UserPlus: 'user-plus',
    UserWithMinus: 'user-minus',
    Wand: 'magic-wand',
    Wrench_M: 'wrench',
    X: 'x',
    XWithCircle: 'x-circle',
  },
};

/** Drawn as lines of the icon's own stroke width. */
const drawings = {
  BellDisabled_S: [
    'M9.6 3.7A6.7 6.7 0 0 1 18.7 9.8c0 2 .3 3.5.8 4.7',
    'M6.2 6.6A6.7 6.7 0 0 0 5.3 9.8c0 3.4-.8 5.1-1.5 6.3a.75.75 0 0 0 .65 1.1h11.2',
    'M9 17.2v.8a3 3 0 0 0 6 0v-.8',
    'M4.5 3.8l15 16.5',
  ],
  Gem: [
    'M9.4 6h13.2a1 1 0 0 1 .8.4l4.8 6.2a1 1 0 0 1 0 1.2L16.8 27a1 1 0 0 1-1.6 0L3.8 13.8a1 1 0 0 1 0-1.2l4.8-6.2a1 1 0 0 1 .8-.4z',
    'M3.6 13.2h24.8',
    'M16 6l-5.5 7.2L16 27.3l5.5-14.1z',
  ],
};

/** `ICON_SVG` allows no quadratic curves. */
const asCubic = (path) =>
  svgpath(path)
    .abs()
    .unshort()
    .iterate(([command, x1, y1, x, y], _, fromX, fromY) =>
      command === 'Q'
        ? [
            [
              'C',
              fromX + (2 / 3) * (x1 - fromX),
              fromY + (2 / 3) * (y1 - fromY),
              x + (2 / 3) * (x1 - x),
              y + (2 / 3) * (y1 - y),
              x,
              y,
            ],
          ]
        : undefined,
    )
    .toString();

function convert(phosphorName, { side, weight }) {
  const [name, used = weight] = phosphorName.split(' ');
  const file = used === 'regular' ? `${name}.svg` : `${name}-${used}.svg`;
  const source = readFileSync(join(assets, used, file), 'utf8');
  const scaled = source
    .replace(/ d="([^"]+)"/g, (_, path) => ` d="${asCubic(path)}"`)
    .replace('viewBox="0 0 256 256"', `viewBox="0 0 ${side} ${side}"`)
    .replaceAll('<path ', `<path transform="scale(${side / 256})" `);
  const { data } = optimize(scaled, {
    plugins: [
      { name: 'convertPathData', params: { floatPrecision: 2, transformPrecision: 9, convertToQ: false } },
    ],
  });
  const paths = [...data.matchAll(/ d="([^"]+)"/g)].map(([, path]) => path);
  if (
    paths.length === 0 ||
    / transform=|<(?!\/?(svg|path)\b)/.test(data) ||
    /[^MLHVCSAZ\d\s.,-]/i.test(paths.join(''))
  ) {
    throw new Error(`${phosphorName} can't be written as plain paths`);
  }
  return paths;
}

const entries = Object.entries(drawings).map(([name, paths]) => [name, { paths, isStroke: true }]);
for (const [size, names] of Object.entries(phosphor)) {
  for (const [name, source] of Object.entries(names)) {
    entries.push([name, { paths: convert(source, squares[size]) }]);
  }
}
entries.sort(([a], [b]) => (a < b ? -1 : 1));

writeFileSync(
  'src/theme/icons/ICON_SVG.ts',
  `// Written by tools/icons.mjs. Most drawings come from Phosphor Icons, see LICENSE-phosphor.txt.

type IconDrawing = { readonly paths: readonly string[]; readonly isStroke?: boolean };

const drawings = ${JSON.stringify(Object.fromEntries(entries), null, 2)} satisfies Record<string, IconDrawing>;

export type IconName = keyof typeof drawings;

export const ICON_SVG: Readonly<Record<IconName, IconDrawing>> = drawings;
`,
);
