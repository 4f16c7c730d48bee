import { splitPostLinks } from '@/features/works/community/splitPostLinks';
import { toSafeAddress } from '@/ui/texts/handleHref';

test.each<[text: string, ...addresses: string[]]>([
  ['imslp.org/wiki has it.', 'https://imslp.org/wiki'],
  ['Try www.henle.de, or (imslp.org).', 'https://www.henle.de', 'https://imslp.org'],
  [
    'See imslp.org/wiki/Suite,_BWV_1007_(Bach,_Johann)!',
    'https://imslp.org/wiki/Suite,_BWV_1007_(Bach,_Johann)',
  ],
  ['It’s here (https://a.museum/Bach?no=1).', 'https://a.museum/Bach?no=1'],
  ['https://video.example/@amara', 'https://video.example/@amara'],
  ['Op.28 at 9.30pm, Op.posth. or Op.no.28, p. 3.50, e.g. wait...what'],
  ['amara@example.org, a.b@example.org, https://'],
])('links in the post "%s"', (text, ...addresses) => {
  const pieces = splitPostLinks(text);
  expect(pieces.map((piece) => piece.text).join('')).toBe(text);
  const links = pieces.filter(({ isLink }) => isLink);
  expect(links.map((link) => toSafeAddress(link.text))).toEqual(addresses);
});
