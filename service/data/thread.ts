/** The built-in member's note, which ends with a question to the others. */
export const QUESTION =
  'A year on, and it has put on weight in the right places: cassis, cedar, a spoonful of cocoa. I have five left. ' +
  'Who else still has some, and shall we open them together?';

/** The comments on it, oldest first. They span almost four weeks. */
export const THREAD: [name: string, comment: string][] = [
  ['mirelda', 'Two here. I’m in, as long as I don’t have to cook.'],
  ['odopike', 'One, and it has travelled more than I have. Bristol to Portland is a long way for a glass, though.'],
  ['hollisvane', 'Odo, there is a sofa. It has seen worse.'],
  ['MAGNUM MARGE', 'I HAVE A MAGNUM. OBVIOUSLY.'],
  ['imke_larkholt', '🎉🍷'],
  ['tobiasgrell', 'Did you decant it?'],
  ['hollisvane', 'An hour, then straight back into the bottle. It was better for it.'],
  ['Désirée à la cave', 'Chez nous, on le boit avec un gigot et beaucoup trop d’ail. I can send the recipe.'],
  ['J', 'Yes.'],
  ['hestermoon', 'Yes to the wine or yes to the garlic, J?'],
  ['J', 'Yes.'],
  [
    'mirelda',
    'So far:\n\n- Hollis: 5\n- me: 2\n- Odo: 1\n- Marge: a magnum\n\nThat is ten bottles’ worth, and we are six.',
  ],
  ['ענבל מהכרם', 'גם לי נשאר בקבוק אחד מ־2015. אם אגיע לפורטלנד בקיץ, אביא אותו איתי! 🍇'],
  ['hollisvane', 'Inbal, you would be very welcome, with or without the bottle.'],
  ['jorun.v', 'Mine was corked. I’m still not over it 😭'],
  ['sunniva_k', 'I was there. She isn’t.'],
  ['Piazza Pia', 'Could somebody bring the 2010 as well? I’d love to see them side by side.'],
  ['brackenandbrie', 'I have the 2010! And the 2009, but we don’t talk about the 2009.'],
  ['MAGNUM MARGE', 'WHAT HAPPENED TO THE 2009'],
  ['brackenandbrie', 'A radiator happened to the 2009.'],
  [
    'tartrate',
    'A remark on storage, since it came up: what matters is less the mean temperature than how far it swings in the course of a year. A cellar that stays at 15 °C in summer and winter is kinder to a cork than one that goes from 8 to 16, even though the second is cooler on average. The cork breathes with every swing, and each breath costs a little wine and lets in a little air. Whoever has only a cupboard should choose one on an inner wall, far from the kitchen, and lay the bottles at the bottom.',
  ],
  ['imke_larkholt', 'I love that he calls this a remark.'],
  ['hollisvane', 'I moved two cases after reading it.'],
  ['Zoë & Finn', 'We are twelve time zones away and jealous. 🥝'],
  ['rosé all may 🌷', 'Is there going to be anything pink?'],
  ['mirelda', 'There is always something pink.'],
  ['Ödön', 'If the date is after the harvest, count me in: +2.'],
  ['hollisvane', 'Then let’s say:\n\nSaturday, six o’clock\nmy place\nbring a bottle and a story'],
  ['Nan’s Cellar', 'Which Saturday, dear?'],
  ['hollisvane', 'Ah. The last one of the month.'],
  ['odopike', 'Flights booked. Tell the sofa.'],
  ['OLDVINES', '👏👏👏'],
  ['ludmila', 'May I come without a bottle? I have very good stories.'],
  ['hollisvane', 'Ludmila, that is the entrance fee.'],
  ['decanterdad', 'https://example.com/glasses: they rent out stems by the dozen, and take them back unwashed.'],
  ['Désirée à la cave', 'Unwashed!! <3'],
  ['the-last-bottle-on-the-lower-left-shelf-behind-the-jam', 'I looked behind the jam. There was one more.'],
  ['mirelda', 'Of course there was.'],
  ['pennyweather', 'I live around the corner and can bring chairs.'],
  ['hollisvane', 'You are all wonderful. I’ll write it up here afterwards, as far as I remember it.'],
];
