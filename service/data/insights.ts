import type { WineIdentity } from '@/api/records/identity';
import { NON_VINTAGE } from '@/constants/bottles';

// What the assistant says about a wine, in Markdown.

const titleOf = ({ Wine, Vintage }: WineIdentity) => (Vintage === NON_VINTAGE ? `${Wine} N.V.` : `${Vintage} ${Wine}`);

const MEALS: Record<string, string[]> = {
  Red: ['Roast lamb with rosemary', 'Mushrooms on toast, plenty of pepper', 'A hard cheese that has waited as long'],
  White: ['Grilled trout with lemon', 'Roast chicken, skin and all', 'A young goat’s cheese'],
  Rosé: ['Tomato salad with basil', 'Prawns from the grill', 'Anything eaten outdoors'],
};

export const willYouLikeIt = (wine: WineIdentity, score: number | undefined) => `## You probably will

You have enjoyed wines like **${titleOf(wine)}** before:

- your best notes are for wines with freshness and a long finish,
- members with a cellar like yours ${score === undefined ? 'have not rated it yet' : `give it ${Math.round(score)} points`}.

[How we compare tastes](https://help.example.com/taste)`;

export const foodPairing = (wine: WineIdentity) => `## At the table

Good company for **${titleOf(wine)}**:

${(MEALS[wine.Color ?? ''] ?? ['Olives and salted almonds', 'A simple rice dish', 'Good friends']).map((meal) => `- ${meal}`).join('\n')}

[More about pairing](https://help.example.com/pairing)`;

export const summary = (wine: WineIdentity, notes: number) => `## ${titleOf(wine)}

${wine.Varietal ?? 'A wine'} from ${wine.Locale || 'an unknown place'}, in ${notes} community notes:

- **Nose:** ripe fruit, a little spice
- **Palate:** fresh, with fine tannins
- **Finish:** longer than expected

[Read how summaries are made](https://help.example.com/summaries)`;

/** By the filter that the member chose; the first without one. */
export const SIMILARITIES = [
  'Same region, much the same style',
  'Similar rating for less money',
  'Better rated at a similar price',
  'A producer of the same school',
  'The same region and grape',
];

export const similarSummary = (name: string) =>
  `Members describe ${name} as generous and fresh, and often open a second bottle.`;
