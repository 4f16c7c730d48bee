/*
 * Defines the pieces and techniques that people in the seeded community practise, and a separate
 * catalogue of recordings for searches. The works are written as compact rows and turned into
 * SeedWork objects once, when the module loads, with an id derived from composer and name. Those
 * ids end up in database paths, picture addresses and the conversations of WORK_TALK, so the
 * wording of a row is more than display text. Catalogue rows stay plain pairs, and their ids are
 * worked out on demand by the same function.
 */
import type { Instrument } from '@/data/users/contract/instruments';
import { WorkType } from '@/data/works/contract/WorkType';
import { fold } from '@/format/fold';

/**
 * The objects in WORKS are shared by reference. Other code finds a work in a studio or repertoire
 * with includes, so pass these objects along and don't copy them.
 */
export interface SeedWork {
  /**
   * Part of paths such as songs/{id} and of the picture's address, so it has to be unique in WORKS
   * and free of slashes.
   */
  id: string;
  name: string;
  composer: string;
  /**
   * Narrowed to the two kinds that the tables below produce; a work of another kind would need its
   * own table and its own toWork call.
   */
  songType: WorkType.Music | WorkType.Technique;
  /** The instruments whose players practise it. Empty if everybody does. */
  instruments: readonly Instrument[];
  /**
   * Left out altogether, not empty, when a row has no fact. Readers need a default, as
   * makeWorkDocuments has.
   */
  facts?: readonly string[];
}

/**
 * The composer comes before the name, the reverse of SeedWork. A row can carry one fact, which
 * toWork wraps in a list.
 */
type Row = readonly [composer: string, name: string, instruments: readonly Instrument[], fact?: string];

/**
 * Surname and name together must be unique, because first names don't reach the id. The two sets
 * of Three Romances, by Robert and by Clara Schumann, stay apart thanks to their opus numbers:
 * "schumann-three-romances-op-94" and "schumann-three-romances-op-22". The order of the rows
 * counts too, since it settles ties when works are ranked by plays.
 */
const PIECES: readonly Row[] = [
  [
    'Johann Sebastian Bach',
    'Cello Suite No. 1 in G major, Prelude',
    ['cello', 'viola', 'doublebass'],
    'The suites were thought of as exercises until a thirteen-year-old Pablo Casals found a copy in a second-hand shop in Barcelona.',
  ],
  ['Johann Sebastian Bach', 'Partita No. 3 in E major, Gavotte en rondeau', ['violin']],
  [
    'Johann Sebastian Bach',
    'Partita No. 2 in D minor, Chaconne',
    ['violin', 'guitar'],
    'Brahms arranged it for the left hand alone: only so, he wrote, could he feel like a violinist.',
  ],
  ['Johann Sebastian Bach', 'Prelude in C major, BWV 846', ['piano', 'harpsichord', 'harp']],
  ['Johann Sebastian Bach', 'Invention No. 13 in A minor', ['piano', 'harpsichord']],
  ['Johann Sebastian Bach', 'Toccata and Fugue in D minor', ['organ']],
  ['Johann Sebastian Bach', 'Partita in A minor for solo flute, Allemande', ['flute', 'recorder', 'oboe']],
  [
    'Ludwig van Beethoven',
    'Für Elise',
    ['piano'],
    'The manuscript is lost, and nobody is sure who Elise was.',
  ],
  ['Ludwig van Beethoven', 'Piano Sonata No. 14 “Moonlight”, Adagio sostenuto', ['piano']],
  ['Ludwig van Beethoven', 'Violin Sonata No. 5 “Spring”, Allegro', ['violin']],
  ['Ludwig van Beethoven', 'Cello Sonata No. 3 in A major', ['cello']],
  [
    'Frédéric Chopin',
    'Nocturne in E-flat major, Op. 9 No. 2',
    ['piano'],
    'Chopin told his pupils to sing the melody first, and to let only the right hand linger.',
  ],
  ['Frédéric Chopin', 'Prelude in E minor, Op. 28 No. 4', ['piano']],
  ['Frédéric Chopin', 'Waltz in A minor, B. 150', ['piano']],
  ['Claude Debussy', 'Clair de lune', ['piano', 'harp']],
  ['Claude Debussy', 'Syrinx', ['flute']],
  ['Claude Debussy', 'Première rhapsodie', ['clarinet']],
  ['Maurice Ravel', 'Pavane pour une infante défunte', ['piano', 'french-horn']],
  ['Maurice Ravel', 'Jeux d’eau', ['piano']],
  ['Erik Satie', 'Gymnopédie No. 1', ['piano', 'guitar']],
  ['Wolfgang Amadeus Mozart', 'Clarinet Concerto in A major, Adagio', ['clarinet']],
  ['Wolfgang Amadeus Mozart', 'Piano Sonata No. 16 in C major, Allegro', ['piano']],
  ['Wolfgang Amadeus Mozart', 'Horn Concerto No. 3 in E-flat major', ['french-horn']],
  ['Wolfgang Amadeus Mozart', 'Bassoon Concerto in B-flat major', ['bassoon']],
  ['Wolfgang Amadeus Mozart', 'Oboe Quartet in F major', ['oboe']],
  ['Wolfgang Amadeus Mozart', 'Voi che sapete', ['voice']],
  ['Joseph Haydn', 'Trumpet Concerto in E-flat major', ['trumpet']],
  ['Antonio Vivaldi', 'The Four Seasons: Winter, Largo', ['violin', 'mandolin']],
  ['Antonio Vivaldi', 'Bassoon Concerto in E minor', ['bassoon']],
  ['George Frideric Handel', 'Harp Concerto in B-flat major', ['harp']],
  ['George Frideric Handel', 'Lascia ch’io pianga', ['voice']],
  ['Georg Philipp Telemann', 'Viola Concerto in G major', ['viola']],
  ['Georg Philipp Telemann', 'Fantasia No. 3 in B minor', ['flute', 'recorder']],
  ['Franz Schubert', 'Ave Maria', ['voice', 'violin', 'cello']],
  ['Franz Schubert', 'Arpeggione Sonata, Allegro moderato', ['cello', 'viola']],
  ['Robert Schumann', 'Träumerei', ['piano', 'cello']],
  ['Robert Schumann', 'Three Romances, Op. 94', ['oboe', 'clarinet']],
  ['Clara Schumann', 'Three Romances, Op. 22', ['violin', 'piano']],
  ['Johannes Brahms', 'Intermezzo in A major, Op. 118 No. 2', ['piano']],
  ['Johannes Brahms', 'Viola Sonata in F minor, Op. 120 No. 1', ['viola', 'clarinet']],
  [
    'Camille Saint-Saëns',
    'The Swan',
    ['cello', 'doublebass', 'trombone'],
    'Of the whole “Carnival of the Animals” it was the only piece that he allowed to be played in public while he lived.',
  ],
  ['Camille Saint-Saëns', 'Bassoon Sonata, Op. 168', ['bassoon']],
  ['Camille Saint-Saëns', 'Cavatine, Op. 144', ['trombone', 'euphonium']],
  ['Gabriel Fauré', 'Après un rêve', ['voice', 'cello', 'violin']],
  ['Gabriel Fauré', 'Sicilienne, Op. 78', ['flute', 'cello']],
  ['Jules Massenet', 'Méditation from Thaïs', ['violin']],
  ['Pyotr Ilyich Tchaikovsky', 'Violin Concerto in D major, Canzonetta', ['violin']],
  ['Pyotr Ilyich Tchaikovsky', 'Symphony No. 5, horn solo', ['french-horn']],
  ['Nikolai Rimsky-Korsakov', 'Trombone Concerto in B-flat major', ['trombone']],
  ['Antonín Dvořák', 'Humoresque No. 7', ['violin', 'piano', 'harp']],
  ['Edvard Grieg', 'Morning Mood', ['flute', 'oboe', 'piano']],
  ['Béla Bartók', 'Romanian Folk Dances', ['violin', 'piano', 'accordion']],
  [
    'Isaac Albéniz',
    'Asturias',
    ['guitar', 'piano'],
    'Written for the piano, to sound like a guitar. Guitarists took it home.',
  ],
  ['Francisco Tárrega', 'Recuerdos de la Alhambra', ['guitar']],
  ['Francisco Tárrega', 'Lágrima', ['guitar', 'ukulele']],
  ['Fernando Sor', 'Study in B minor, Op. 35 No. 22', ['guitar']],
  ['Scott Joplin', 'The Entertainer', ['piano', 'saxophone', 'ukulele', 'tuba']],
  ['Scott Joplin', 'Maple Leaf Rag', ['piano', 'drums']],
  ['Alexandre Guilmant', 'Morceau symphonique', ['trombone', 'euphonium']],
  ['Giovanni Bottesini', 'Elegy No. 1 in D major', ['doublebass']],
  ['Liu Tianhua', 'Birdsong in the Empty Mountain', ['erhu', 'pipa']],
  ['Traditional', 'Amazing Grace', ['voice', 'saxophone', 'trumpet', 'ukulele']],
  ['Traditional', 'Greensleeves', ['guitar', 'recorder', 'viola', 'harp']],
  ['Traditional', 'When the Saints Go Marching In', ['trumpet', 'trombone', 'saxophone', 'drums', 'tuba']],
  ['Traditional', 'Sakura, Sakura', ['flute', 'erhu', 'pipa', 'harp']],
];

/**
 * For general exercises the composer's place holds a short description instead of a person. Its
 * last word still goes into the id, so "All keys" with "Major scales" becomes "keys-major-scales",
 * and rewording the description changes the id. An empty instrument list means that the exercise
 * suits everybody; for a method tied to certain instruments, they have to be listed.
 */
const TECHNIQUES: readonly Row[] = [
  ['All keys', 'Major scales', []],
  ['All keys', 'Minor scales', []],
  ['Three octaves', 'Arpeggios', []],
  ['Breath and bow', 'Long tones', []],
  ['Slow to fast', 'Metronome ladder', []],
  ['One new page a day', 'Sight-reading', []],
  ['Carl Flesch', 'Scale System', ['violin', 'viola']],
  ['Otakar Ševčík', 'School of Bowing Technics', ['violin', 'viola', 'cello']],
  ['Charles-Louis Hanon', 'The Virtuoso Pianist, No. 1 to 20', ['piano']],
  ['David Popper', 'High School of Cello Playing', ['cello']],
  [
    'Jean-Baptiste Arban',
    'Complete Method, single tonguing',
    ['trumpet', 'trombone', 'french-horn', 'euphonium'],
  ],
  ['Mauro Giuliani', '120 Right-Hand Studies', ['guitar']],
  ['Marcel Moyse', 'De la sonorité', ['flute', 'oboe', 'clarinet']],
  ['Nicola Vaccai', 'Practical Method', ['voice']],
  ['Paradiddles and rolls', 'Snare rudiments', ['drums']],
];

/** "Für Elise" by Beethoven becomes "beethoven-fur-elise". */
function toId(composer: string, name: string): string {
  // Splits at spaces alone, so a hyphenated surname stays whole: "Camille Saint-Saëns" gives
  // "Saint-Saëns". A single word such as "Traditional" is its own last word. The fallback is there
  // for the type, since split returns at least one element here.
  const surname = composer.split(' ').at(-1) ?? '';
  // The pattern knows lower-case letters without accents, so fold has to come first; otherwise
  // capitals and accented letters would be replaced by hyphens. A run of other characters becomes
  // a single hyphen: "Nocturne in E-flat major, Op. 9 No. 2" ends up as
  // "nocturne-in-e-flat-major-op-9-no-2" after the surname. For the same reason one hyphen at most
  // can be left at the end, from a closing quotation mark for example, and the second replace
  // removes it.
  return fold(`${surname} ${name}`)
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/-$/, '');
}

/**
 * Takes the kind of work first and returns a function for a row, so that it can be handed to map.
 * The extra index and array that map passes are ignored.
 */
const toWork =
  (songType: SeedWork['songType']) =>
  ([composer, name, instruments, fact]: Row): SeedWork => ({
    id: toId(composer, name),
    name,
    composer,
    songType,
    instruments,
    ...(fact ? { facts: [fact] } : {}),
  });

/**
 * Pieces come before techniques, and both keep the order of their tables. An id that occurs twice
 * wouldn't fail here, but the later work would overwrite the earlier one's documents, so check new
 * rows against both tables.
 */
export const WORKS: readonly SeedWork[] = [
  ...PIECES.map(toWork(WorkType.Music)),
  ...TECHNIQUES.map(toWork(WorkType.Technique)),
];

/** Recordings that only searches find, since they aren't among the community's works. */
export const CATALOGUE: readonly (readonly [artist: string, name: string])[] = [
  ['Niccolò Paganini', 'Caprice No. 24'],
  ['Niccolò Paganini', 'Cantabile'],
  ['Franz Liszt', 'Liebestraum No. 3'],
  ['Franz Liszt', 'Consolation No. 3'],
  ['Felix Mendelssohn', 'Song Without Words, Op. 19 No. 1'],
  ['Felix Mendelssohn', 'Violin Concerto in E minor'],
  ['Fanny Hensel', 'Das Jahr: September'],
  ['Cécile Chaminade', 'Concertino for Flute'],
  ['Amy Beach', 'Romance for Violin and Piano'],
  ['Lili Boulanger', 'Nocturne'],
  ['Edward Elgar', 'Salut d’amour'],
  ['Edward Elgar', 'Nimrod'],
  ['Max Bruch', 'Kol Nidrei'],
  ['Max Bruch', 'Violin Concerto No. 1 in G minor'],
  ['Alexander Scriabin', 'Étude in D-sharp minor, Op. 8 No. 12'],
  ['Sergei Rachmaninoff', 'Vocalise'],
  ['Sergei Rachmaninoff', 'Prelude in C-sharp minor'],
  ['Henry Purcell', 'Dido’s Lament'],
  ['Arcangelo Corelli', 'La Folia'],
  ['Luigi Boccherini', 'Minuet'],
  ['Johann Pachelbel', 'Canon in D'],
  ['Domenico Scarlatti', 'Sonata in E major, K. 380'],
  ['François Couperin', 'Les Barricades mystérieuses'],
  ['Jean-Philippe Rameau', 'Les Sauvages'],
  ['Carl Maria von Weber', 'Clarinet Concertino'],
  ['Giacomo Puccini', 'O mio babbino caro'],
  ['Georges Bizet', 'Habanera'],
  ['Modest Mussorgsky', 'The Old Castle'],
  ['Enrique Granados', 'Spanish Dance No. 5'],
  ['Chiquinha Gonzaga', 'Corta-jaca'],
];

/**
 * The same rule as for works, with the artist in the composer's place: "Franz Liszt" and
 * "Consolation No. 3" give "liszt-consolation-no-3". Catalogue entries are stored under their own
 * path but share the folder of pictures with the works, so an id that occurs in both lists would
 * show the same picture.
 */
export const toCatalogueId = toId;
