import { pick } from './pick';

// Sentences for tasting notes and comments, combined so that few texts are the same.

const NOSES: Record<'Red' | 'White', string[]> = {
  Red: [
    'Dark cherries and a little smoke.',
    'Blackcurrant first, then pencil shavings, then the cupboard where my grandfather kept his tobacco.',
    'It was shy for half an hour and then smelled of plums all evening.',
    'Cedar, cassis, and something like wet stone that I can’t name.',
    'Raspberries on the nose, with a whiff of forest floor behind them.',
    'Very ripe: fig jam, liquorice, a warm kitchen.',
    'Smells of violets. My neighbour said soap, but he has a cold.',
    'A touch of leather now, and the fruit is still there.',
    'Black olives and pepper, not much fruit at first.',
    'Red apples and dried roses, lighter than the colour suggests.',
    'Mint, of all things, and then blueberries.',
  ],
  White: [
    'Lemon peel and a wet pavement after rain.',
    'Ripe pear, a little honey, no oak to speak of.',
    'Smells like the first cut of the lawn.',
    'Peach skin and white flowers, very clear.',
    'Toast and hazelnuts before any fruit.',
    'Green apples, slate, and a hint of petrol that I happen to love.',
    'Quince and chamomile. It took a while to wake up.',
    'Grapefruit that jumps out of the glass.',
    'Salted almonds, and a breeze from somewhere near the sea.',
    'Apricots, but dried ones.',
    'Almost nothing at fridge temperature; twenty minutes later, a whole orchard.',
  ],
};

const PALATES: Record<'Red' | 'White', string[]> = {
  Red: [
    'The tannins are soft now.',
    'Still has some grip, so give it air.',
    'Silky in the middle, a bit dry at the end.',
    'Bright acidity keeps it fresh from the first sip to the last.',
    'Big and warm; you notice the alcohol by the second glass.',
    'Slim, elegant, gone too soon.',
    'Sour cherries and cocoa, and a finish that is still there while I type this.',
    'More savoury than sweet, which suits me.',
    'A fine bitter note holds it all together.',
  ],
  White: [
    'Bone dry and very long.',
    'A little sweetness, and enough acidity to carry it.',
    'Creamy without being heavy.',
    'Lean, salty, made for oysters.',
    'The finish is short, but it is a happy one.',
    'Crisp as a bedsheet in winter.',
    'Rounder than I remember, and better for it.',
    'It prickles slightly on the tongue at first.',
    'There is weight here, and still it dances.',
  ],
};

const SCENES = [
  'We had it with mushrooms on toast, and the table went quiet.',
  'Opened for no reason at all on a Tuesday.',
  'A friend brought the same wine from another cellar, and the two bottles could have been strangers.',
  'My sister, who never takes seconds, held out her glass again.',
  'Drunk from tumblers at the lake, because nobody had packed the stems.',
  'It opened up after an hour in the decanter.',
  'Served blind; three of us guessed the wrong country.',
  'With roast chicken and far too many potatoes.',
  'The cork broke, the wine didn’t mind.',
  'We finished it while the rain came down and the game went into overtime.',
  'Half the bottle the first night, the other half two days later, and the second half won.',
  'Next to a much dearer bottle it held its own.',
  'Kept a glass for the cook, who was me.',
];

const ADVICE = [
  'Don’t serve it too warm.',
  'I would wait two more years, but then I say that about every bottle I have left.',
  'Open it before the guests come.',
  'Drink up if you have any.',
  'Better with food than without.',
  'Three left, and I’m in no hurry.',
  'Keep a second bottle within reach.',
];

const VERDICTS = {
  poor: [
    'Not for me.',
    'Something was off, though I couldn’t say what.',
    'We cooked with the rest.',
    'Tired. It must have been good once.',
    'Thin, and a little sour at the end.',
  ],
  fair: [
    'A good weeknight bottle.',
    'Pleasant, but I had hoped for more at this price.',
    'Does what it should.',
    'I’d drink it again if someone else was pouring.',
    'Nice enough. It won’t change your life.',
  ],
  fine: [
    'Lovely.',
    'I ordered six more before the plates were cleared.',
    'One of the bottles I’ll remember this year by.',
    'Not cheap, and worth it.',
    'Wonderful now, and no sign of stopping.',
  ],
};

const verdictsFor = (rating = 80) => (rating < 75 ? VERDICTS.poor : rating < 88 ? VERDICTS.fair : VERDICTS.fine);

type About = {
  color: 'Red' | 'White';
  rating?: number;
  /** Selects the sentences. */
  number: number;
};

export function tastingNote({ color, rating, number }: About) {
  const nose = pick(NOSES[color], number);
  const palate = pick(PALATES[color], number);
  const scene = pick(SCENES, number);
  const verdict = pick(verdictsFor(rating), number);
  const advice = pick(ADVICE, number);
  const forms = [
    [nose, palate, verdict],
    [verdict, advice],
    [scene, nose, palate, advice, verdict],
    [nose, verdict],
    [nose, palate, scene, verdict],
    [scene, verdict],
    [palate],
    [verdict],
  ];
  return pick(forms, number).join(' ');
}

export const LONG_NOTE = `A friend kept six of these under her stairs and asked us over to see what the years had done.

Bottle one: cloudy, a little vinegar. We blamed the radiator.
Bottle two: better, then suddenly very good. Cassis, cold smoke, the inside of an old desk. Somebody said “ah”, and nobody said anything else for a while.
Bottle three: like two, but with the window open.

By the fourth we had stopped taking notes and started telling stories, so you will have to believe me that it was the best. The tannins have melted, the acidity has not, and between the two there is a sweetness that no sugar ever made. With the cheese it grew broader, with the walnuts a little stern, and with the last of the bread it was simply perfect.

The remaining two go back under the stairs. The radiator has been turned off. If you own some: look at the level in the neck first, stand the bottle up for a day, pour slowly, and ask somebody over. It is not a wine for one.`;

const REPLIES = [
  'Mine was much the same.',
  'Funny, I had the opposite.',
  'Thank you for this, I nearly opened one last week.',
  'You have talked me into it.',
  'Agreed, word for word.',
  'I wish I could write them like this.',
  'Which glass did you use?',
  'We should compare bottles one day.',
];

const AFTERTHOUGHTS = [
  'Saving the next one for the autumn.',
  'The last one I had was bought in 2019, so perhaps it was the storage.',
  'How long did you leave it open?',
  'My merchant still has a few, if anyone is looking.',
  'I’d have given it two points more.',
  'Did you try it with something salty?',
  'The year before is better still.',
  'I’ll report back on Sunday.',
  'Greetings to the cook!',
  'Next time I’ll decant it.',
  'It went very well with our neighbour’s smoked trout.',
];

export const reply = (number: number) => `${pick(REPLIES, number)} ${pick(AFTERTHOUGHTS, number)}`;
