import type { WineIdentity } from '@/api/records/identity';
import { NON_VINTAGE } from '@/constants/bottles';

import { OUTSIDE } from './outside';
import { pick } from './pick';

// The assistant's texts about a wine, in Markdown.

const titleOf = ({ Wine, Vintage }: WineIdentity) => (Vintage === NON_VINTAGE ? `${Wine} N.V.` : `${Vintage} ${Wine}`);

const MEALS: Record<string, string[]> = {
  Red: ['Roast lamb with rosemary', 'Mushrooms on toast, plenty of pepper', 'A hard cheese that has waited as long'],
  White: ['Grilled trout with lemon', 'Roast chicken, skin and all', 'A young goat’s cheese'],
  Rosé: ['Tomato salad with basil', 'Prawns from the grill', 'Anything eaten outdoors'],
};

const GOOD_SCORE = 80;

type Opinions = { likeIt?: boolean; ownScore?: number; score?: number };

function reasonFor(title: string, isGood: boolean, { likeIt, ownScore }: Opinions) {
  if (likeIt !== undefined) return `You told us that you ${likeIt ? 'like' : 'don’t like'} ${title}. Besides`;
  if (ownScore !== undefined) return `You gave ${title} ${ownScore} points the last time. Besides`;
  return `What speaks ${isGood ? 'for' : 'against'} ${title}`;
}

/** The member's own opinion (like, then latest score) takes precedence over the community's score. */
export function willYouLikeIt(wine: WineIdentity, opinions: Opinions) {
  const { likeIt, ownScore, score } = opinions;
  const isGood = likeIt ?? (ownScore ?? score ?? GOOD_SCORE) >= GOOD_SCORE;
  const title = `**${titleOf(wine)}**`;
  return `## ${isGood ? 'You probably will' : 'Probably not'}

${reasonFor(title, isGood, opinions)}:

- your best notes are for wines with freshness and a long finish,
- members with a cellar like yours ${score === undefined ? 'have not rated it yet' : `give it ${Math.round(score)} points`}.

[How we compare tastes](${OUTSIDE}/help/taste)`;
}

export const foodPairing = (wine: WineIdentity) => `## At the table

Good company for **${titleOf(wine)}**:

${(MEALS[wine.Color ?? ''] ?? ['Olives and salted almonds', 'A simple rice dish', 'Good friends']).map((meal) => `- ${meal}`).join('\n')}

[More about pairing](${OUTSIDE}/help/pairing)`;

function sourceOf(notes: number) {
  if (notes === 0) return 'going by its relatives, since nobody has written about it yet';
  return notes === 1 ? 'in one community note' : `in ${notes} community notes`;
}

export const summary = (wine: WineIdentity, notes: number) => `## ${titleOf(wine)}

${wine.Varietal ?? 'A wine'} from ${wine.Locale || 'an unknown place'}, ${sourceOf(notes)}:

- **Nose:** ripe fruit, a little spice
- **Palate:** ${wine.Color === 'Red' ? 'fresh, with fine tannins' : 'fresh from the first sip to the last'}
- **Finish:** longer than expected

[Read how summaries are made](${OUTSIDE}/help/summaries)`;

/** By id in `similarWineFilters`. Without one, and for region and grape, the reason comes from the wines' origins. */
const REASONS: Record<number, string> = {
  1: 'Rated much alike, and easier on the purse',
  2: 'Better rated at a similar price',
  3: 'A producer of the same school',
};

type Place = Pick<WineIdentity, 'Country' | 'Region'>;

export const isSame = (field: keyof Place, one: Place, other: Place) =>
  one[field] !== undefined && one[field] !== 'Unknown' && one[field] === other[field];

export function similarity(wine: Place, other: Place, filter = 0) {
  const reason = REASONS[filter];
  if (reason) return reason;
  if (isSame('Region', wine, other)) return `Also from ${other.Region}, and much the same style`;
  if (isSame('Country', wine, other))
    return `From another corner of ${other.Country}, with the same freshness and weight`;
  return 'From elsewhere, with the same freshness and weight';
}

const OPINIONS = [
  'Members call it generous and fresh, and often open a second bottle.',
  'Most notes mention food: it is at its best at a full table.',
  'It divides members when it is young, and wins nearly all of them after a few years.',
  '“An old friend in a new coat”, writes one member. Others praise the long finish.',
];

export const similarSummary = (iMasterFamily: number) => pick(OPINIONS, iMasterFamily);
