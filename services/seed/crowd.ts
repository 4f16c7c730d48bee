import { AVATAR_OUTFIT_SEPARATES_COLORS } from '@/data/scenes/contract/avatarStyles';
import type { Instrument } from '@/data/users/contract/instruments';
import { fold } from '@/format/fold';
import { createRandom } from '../random';
import type { Person } from './people';

type Row = readonly [
  name: string,
  instrument: Instrument,
  location: string,
  timeZone: string,
  look: readonly [skin: number, hair: number, hairColor: number, body: 1 | 2],
  practice: readonly [weeks: number, days: number, minutes: number],
];

const ROWS: readonly Row[] = [
  ['Anneke de Wit', 'violin', 'Utrecht', 'Europe/Amsterdam', [6, 8, 6, 2], [5, 5, 35]],
  ['Bilal Siddiqui', 'guitar', 'Lahore', 'Asia/Karachi', [4, 7, 2, 1], [3, 4, 30]],
  ['Carmen Ibáñez', 'violin', 'Bogotá', 'America/Bogota', [4, 2, 3, 2], [3, 5, 40]],
  ['Declan Murphy', 'trumpet', 'Cork', 'Europe/Dublin', [6, 10, 4, 1], [2, 4, 25]],
  ['Esi Owusu', 'voice', 'Kumasi', 'Africa/Accra', [1, 9, 2, 2], [4, 5, 30]],
  ['Felix Baumann', 'piano', 'Zurich', 'Europe/Zurich', [6, 1, 5, 1], [3, 6, 45]],
  ['Giulia Moretti', 'flute', 'Turin', 'Europe/Rome', [5, 6, 3, 2], [3, 4, 35]],
  ['Hiroshi Nakamura', 'cello', 'Sapporo', 'Asia/Tokyo', [6, 7, 1, 1], [5, 5, 50]],
  ['Imani Jackson', 'violin', 'Atlanta', 'America/New_York', [2, 3, 2, 2], [3, 5, 30]],
  ['Jakub Nowak', 'accordion', 'Kraków', 'Europe/Warsaw', [6, 1, 5, 1], [2, 4, 40]],
  ['Katarina Horvat', 'clarinet', 'Zagreb', 'Europe/Zagreb', [5, 5, 5, 2], [3, 4, 30]],
  ['Leo Fontaine', 'saxophone', 'Montréal', 'America/Toronto', [3, 10, 2, 1], [3, 5, 35]],
  ['Maryam Karimi', 'violin', 'Isfahan', 'Asia/Tehran', [5, 2, 2, 2], [4, 5, 45]],
  ['Nikhil Rao', 'drums', 'Bengaluru', 'Asia/Kolkata', [3, 1, 2, 1], [2, 5, 30]],
  ['Olena Kovalenko', 'piano', 'Lviv', 'Europe/Kyiv', [6, 9, 6, 2], [3, 6, 40]],
  ['Pedro Salazar', 'guitar', 'Oaxaca', 'America/Mexico_City', [4, 7, 2, 1], [3, 4, 35]],
  ['Quynh Tran', 'piano', 'Da Nang', 'Asia/Ho_Chi_Minh', [5, 5, 2, 2], [2, 6, 30]],
  ['Rafael Costa', 'electric', 'Porto', 'Europe/Lisbon', [5, 8, 3, 1], [3, 3, 45]],
  ['Siiri Virtanen', 'violin', 'Tampere', 'Europe/Helsinki', [6, 1, 6, 2], [3, 6, 35]],
  ['Thabo Dlamini', 'trombone', 'Durban', 'Africa/Johannesburg', [1, 7, 2, 1], [2, 4, 30]],
  ['Ursula Keller', 'organ', 'Leipzig', 'Europe/Berlin', [6, 5, 1, 2], [5, 4, 50]],
  ['Viktor Petrov', 'doublebass', 'Plovdiv', 'Europe/Sofia', [5, 1, 3, 1], [3, 4, 35]],
  ['Wanjiru Maina', 'ukulele', 'Mombasa', 'Africa/Nairobi', [2, 4, 2, 2], [1, 5, 20]],
  ['Xavier Roca', 'oboe', 'Girona', 'Europe/Madrid', [5, 10, 3, 1], [3, 5, 30]],
  ['Yasmin Farouk', 'harp', 'Alexandria', 'Africa/Cairo', [4, 8, 3, 2], [3, 4, 35]],
  ['Zoltán Kiss', 'viola', 'Pécs', 'Europe/Budapest', [6, 7, 5, 1], [4, 5, 40]],
  ['Alba Quintero', 'violin', 'Quito', 'America/Guayaquil', [4, 6, 2, 2], [2, 5, 30]],
  ['Boris Jansson', 'tuba', 'Malmö', 'Europe/Stockholm', [6, 10, 6, 1], [2, 3, 30]],
  ['Cora Whitfield', 'cello', 'Leeds', 'Europe/London', [6, 4, 4, 2], [3, 5, 40]],
  ['Daisuke Mori', 'piano', 'Nagoya', 'Asia/Tokyo', [6, 1, 2, 1], [3, 6, 45]],
  ['Eun-ji Park', 'flute', 'Busan', 'Asia/Seoul', [6, 2, 3, 2], [3, 6, 35]],
  ['Farid Mansour', 'guitar', 'Tunis', 'Africa/Tunis', [4, 10, 2, 1], [2, 4, 30]],
  ['Greta Lindholm', 'recorder', 'Turku', 'Europe/Helsinki', [6, 6, 6, 2], [2, 5, 20]],
  ['Hugo Marchand', 'french-horn', 'Nantes', 'Europe/Paris', [5, 7, 5, 1], [4, 4, 35]],
  ['Isla Campbell', 'violin', 'Inverness', 'Europe/London', [6, 3, 4, 2], [3, 5, 35]],
  ['Juma Otieno', 'drums', 'Kisumu', 'Africa/Nairobi', [1, 7, 2, 1], [2, 5, 25]],
  ['Kalani Akana', 'ukulele', 'Hilo', 'Pacific/Honolulu', [3, 8, 2, 1], [3, 4, 25]],
  ['Livia Popescu', 'piano', 'Cluj-Napoca', 'Europe/Bucharest', [5, 9, 3, 2], [3, 5, 35]],
  ['Mateo Vargas', 'electric', 'Rosario', 'America/Argentina/Buenos_Aires', [5, 1, 3, 1], [2, 4, 40]],
  ['Nadia Rahman', 'voice', 'Dhaka', 'Asia/Dhaka', [4, 2, 2, 2], [3, 5, 25]],
  ['Owen Griffiths', 'euphonium', 'Swansea', 'Europe/London', [6, 1, 5, 1], [2, 4, 35]],
  ['Pilar Domínguez', 'guitar', 'Granada', 'Europe/Madrid', [5, 4, 2, 2], [4, 5, 45]],
  ['Rasmus Holm', 'bassoon', 'Aarhus', 'Europe/Copenhagen', [6, 10, 6, 1], [3, 4, 30]],
  ['Saoirse Byrne', 'harp', 'Galway', 'Europe/Dublin', [6, 8, 4, 2], [3, 4, 40]],
  ['Takumi Ito', 'saxophone', 'Fukuoka', 'Asia/Tokyo', [6, 7, 2, 1], [2, 5, 35]],
  ['Uma Krishnan', 'violin', 'Kochi', 'Asia/Kolkata', [3, 9, 2, 2], [5, 6, 40]],
  ['Vincent Lefèvre', 'harpsichord', 'Ghent', 'Europe/Brussels', [6, 7, 1, 1], [3, 4, 45]],
  ['Willa Hayes', 'mandolin', 'Nashville', 'America/Chicago', [6, 6, 5, 2], [3, 4, 30]],
  ['Xiulan Chen', 'pipa', 'Chengdu', 'Asia/Shanghai', [6, 5, 2, 2], [3, 5, 35]],
  ['Yusuf Aydin', 'clarinet', 'Bursa', 'Europe/Istanbul', [5, 10, 2, 1], [3, 4, 30]],
  ['Zainab Bello', 'cello', 'Ibadan', 'Africa/Lagos', [1, 3, 2, 2], [2, 5, 35]],
  ['Arjun Mehta', 'piano', 'Pune', 'Asia/Kolkata', [4, 7, 2, 1], [3, 5, 40]],
  ['Beatriz Lopes', 'voice', 'Recife', 'America/Recife', [3, 10, 2, 2], [3, 4, 25]],
  ['Cillian Doyle', 'guitar', 'Belfast', 'Europe/London', [6, 1, 4, 1], [2, 4, 30]],
  ['Dalia Stein', 'viola', 'Haifa', 'Asia/Jerusalem', [5, 8, 3, 2], [3, 5, 35]],
  ['Emil Dahl', 'trumpet', 'Bergen', 'Europe/Oslo', [6, 7, 6, 1], [3, 4, 30]],
  ['Freya Robertson', 'piccolo', 'Dunedin', 'Pacific/Auckland', [6, 2, 4, 2], [2, 5, 25]],
  ['Gabriel Nunes', 'accordion', 'Curitiba', 'America/Sao_Paulo', [4, 10, 3, 1], [3, 4, 35]],
  ['Hana Dvořáková', 'violin', 'Brno', 'Europe/Prague', [6, 4, 5, 2], [4, 5, 40]],
  ['Idris Williams', 'dj', 'Bristol', 'Europe/London', [2, 1, 2, 1], [1, 4, 45]],
  ['Joaquín Morales', 'guitar', 'Valparaíso', 'America/Santiago', [4, 10, 2, 1], [3, 4, 35]],
  ['Keiko Yamada', 'violin', 'Sapporo', 'Asia/Tokyo', [6, 5, 2, 2], [4, 5, 35]],
  ['Lupe Navarro', 'trumpet', 'Guadalajara', 'America/Mexico_City', [4, 9, 2, 2], [2, 4, 30]],
  ['Malia Tui', 'voice', 'Apia', 'Pacific/Apia', [3, 4, 2, 2], [3, 5, 25]],
  ['Noah Begay', 'flute', 'Flagstaff', 'America/Phoenix', [4, 1, 2, 1], [3, 4, 30]],
  ['Oona Fraser', 'piano', 'Hobart', 'Australia/Hobart', [6, 8, 4, 2], [3, 5, 40]],
  ['Putri Lestari', 'ukulele', 'Yogyakarta', 'Asia/Jakarta', [4, 2, 2, 2], [2, 5, 25]],
  ['Quentin Moore', 'saxophone', 'Oakland', 'America/Los_Angeles', [2, 7, 2, 1], [3, 4, 40]],
  ['Rosa Delgado', 'cello', 'Bogotá', 'America/Bogota', [5, 6, 3, 2], [3, 5, 35]],
  ['Santi Bautista', 'drums', 'Cebu', 'Asia/Manila', [4, 1, 2, 1], [2, 4, 30]],
  ['Talia Brooks', 'harp', 'Vancouver', 'America/Vancouver', [5, 3, 5, 2], [3, 4, 40]],
  ['Umar Ismail', 'violin', 'Penang', 'Asia/Kuala_Lumpur', [4, 7, 2, 1], [3, 5, 35]],
  ['Vera Lindsay', 'clarinet', 'Perth', 'Australia/Perth', [6, 6, 6, 2], [4, 5, 35]],
  ['Wyatt Jensen', 'mandolin', 'Boulder', 'America/Denver', [6, 10, 5, 1], [2, 4, 30]],
  ['Xin Yi Lim', 'piano', 'Singapore', 'Asia/Singapore', [6, 2, 2, 2], [3, 6, 40]],
  ['Yan-ting Wu', 'erhu', 'Tainan', 'Asia/Taipei', [6, 1, 2, 2], [3, 5, 30]],
  ['Zeke Palmer', 'trombone', 'Brisbane', 'Australia/Brisbane', [5, 8, 4, 1], [2, 4, 35]],
  ['Anahí Rojas', 'viola', 'La Paz', 'America/La_Paz', [4, 9, 2, 2], [3, 4, 30]],
];

const LIVES = [
  'Nurse on night shifts.',
  'Tram driver.',
  'Grandparent of four.',
  'Studies law, against all odds.',
  'Back after nine years without a note.',
  'Bakes bread, then practises.',
  'Physics teacher.',
  'Gardener in summer, musician in winter.',
  'Second desk, first row of laughs.',
  'Writes software all day.',
  'Self-taught so far.',
];
const HABITS = [
  'Ten slow minutes beat an hour in a hurry.',
  'Looking for duet partners.',
  'Scales first, tea second.',
  'Currently stuck on page two.',
  'Mostly after the children are asleep.',
  'Learning to love the metronome.',
  'My dog has heard it all.',
];

function toPerson(row: Row, index: number): Person {
  const [name, instrument, location, timeZone, [skin, hair, hairColor, body], [weeks, days, minutes]] = row;
  const letters = fold(name)
    .replace(/[^a-z ]/g, '')
    .split(' ');
  const uid = letters[0] ?? '';
  const random = createRandom(`${uid}: habits`);
  const { outfitTop, outfitBottom } = AVATAR_OUTFIT_SEPARATES_COLORS;
  const outfit = { top: random.pick(outfitTop).hex, bottom: random.pick(outfitBottom).hex };
  return {
    uid,
    name,
    username: letters.join('').slice(0, 15),
    instrument,
    // Some also play a little of everything, like newcomers who haven't chosen an instrument yet.
    ...(index % 6 === 1 && { also: ['music'] as const }),
    bio: `${LIVES[index % LIVES.length]} ${HABITS[index % HABITS.length]}`,
    location,
    timeZone,
    look: [skin, hair, hairColor, body, outfit],
    hasGlasses: random.isLikely(0.2),
    practice: {
      weeks,
      days,
      minutes,
      hour: random.between(7, 21),
      streak: random.between(0, days),
      hasPlayedToday: random.isLikely(0.4),
    },
  };
}

/** People whom nobody signs in as. They fill leagues, groups and challenges, and only know each other. */
export const CROWD: readonly Person[] = ROWS.map(toPerson);
