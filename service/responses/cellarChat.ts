import { BottleState, NON_VINTAGE } from '@/constants/bottles';

import { HOW_TO_SERVE, MEALS, PLACE_NAMES, VARIETALS_BY_BODY } from '../data/serving';
import type { Viewer } from '../http/api';
import { bottlesOfMember, countStates, type OwnedBottle } from './ownedBottles';
import { bottleValue, readyWines } from './wineFacts';
import { familyOf, findWine, wineIdentity } from './wineIdentity';
import { findFamilies, splitTerm } from './wineSearch';

const inCellar = ({ store, iUser }: Viewer) =>
  bottlesOfMember(store, iUser).filter(({ bottle }) => bottle.BottleState === BottleState.IN_MY_CELLAR);

const winesOf = (owned: OwnedBottle[]) => [...new Set(owned.map(({ purchase }) => purchase.iWine))];

const familyOfWine = ({ store }: Viewer, iWine: number) => familyOf(store, findWine(store, iWine));

/** The app turns the marker into a link to the wine. */
function mention({ store }: Viewer, iWine: number) {
  const { Wine, Vintage } = wineIdentity(store, findWine(store, iWine));
  return `**${Vintage === NON_VINTAGE ? 'N.V.' : Vintage} ${Wine}** ((iWine ${iWine}))`;
}

const count = (number: number, thing: string) => `**${number} ${thing}${number === 1 ? '' : 's'}**`;

function readyToDrink(viewer: Viewer) {
  const ready = readyWines(viewer);
  if (ready.length === 0) return 'Nothing in your cellar is ready yet. Patience!';
  const list = ready.slice(0, 3).map((iWine) => `- ${mention(viewer, iWine)}`);
  return `${count(ready.length, 'wine')} of your cellar can be opened now. Those that should wait the least:\n\n${list.join('\n')} ((drinking windows of ${viewer.store.clock.year()}))`;
}

/** A question may name the type of wine itself. "Red meat" and "white fish" don't. */
const askedType = (prompt: string) =>
  Object.keys(HOW_TO_SERVE).find((type) =>
    new RegExp(`\\b${type}(s| wines?| should| would| goes| with| for)\\b`, 'i').test(prompt),
  );

/** The lightest, the heaviest, and one in between. */
function chooseFlight(viewer: Viewer, prompt: string) {
  const bodyOf = (iWine: number) => VARIETALS_BY_BODY.indexOf(familyOfWine(viewer, iWine).Varietal ?? '');
  const all = winesOf(inCellar(viewer))
    .filter((iWine) => bodyOf(iWine) >= 0)
    .sort((one, other) => bodyOf(one) - bodyOf(other));
  const asked = all.filter((iWine) => familyOfWine(viewer, iWine).Type === askedType(prompt));
  const wines = asked.length > 0 ? asked : all;
  return wines.length <= 3
    ? wines
    : [wines[0], wines[Math.floor(wines.length / 2)], wines.at(-1)].flatMap((iWine) => iWine ?? []);
}

/** A table of the wines, with how to serve each. */
function pour(viewer: Viewer, introduction: string, wines: number[]) {
  const rows = wines.map(
    (iWine) =>
      `| ${mention(viewer, iWine)} | ${HOW_TO_SERVE[familyOfWine(viewer, iWine).Type ?? ''] ?? 'As you like it'} |`,
  );
  return `${introduction}\n\n| Wine | Serve |\n|---|---|\n${rows.join('\n')}`;
}

const suggestFlight = (viewer: Viewer, prompt: string) =>
  pour(viewer, 'From light to heavy:', chooseFlight(viewer, prompt));

function goesWith(viewer: Viewer, prompt: string) {
  const [, fittingType] = MEALS.find(([dishes]) => dishes.test(prompt)) ?? [];
  const type = askedType(prompt) ?? fittingType;
  const wines = new Set([...readyWines(viewer), ...winesOf(inCellar(viewer))]);
  const fitting = [...wines].filter((iWine) => familyOfWine(viewer, iWine).Type === type);
  return fitting.length > 0
    ? pour(viewer, 'I would open one of these:', fitting.slice(0, 3))
    : pour(viewer, 'Hard to say. One of these should do, from light to heavy:', chooseFlight(viewer, prompt));
}

function mostValuable(viewer: Viewer) {
  const { store, member } = viewer;
  const valueOf = ({ purchase }: OwnedBottle) =>
    bottleValue(viewer, findWine(store, purchase.iWine), purchase.iSize) ?? 0;
  const best = inCellar(viewer).reduce((top, one) => (valueOf(one) > valueOf(top) ? one : top));
  return `Your most valuable bottle is ${mention(viewer, best.purchase.iWine)}, at about ${valueOf(best)} ${member.CurrencyCode}.`;
}

/** Filler words of questions about numbers. The other words name what to count. */
const QUESTION_WORDS = new Set(
  `how many much which what wine wines bottle bottles do did i have has been got own are is was were there that in my the a
  an any all of from cellar collection now already still so far different total`.split(/\s+/),
);

/** Words that select bottles by state. Without one of them, all unconsumed bottles are counted. */
const STATES: [words: RegExp, isMatch: (owned: OwnedBottle, ready: Set<number>) => boolean][] = [
  [
    /\b(drunk|drank|drink up|consumed|emptied|finished)\b/gi,
    ({ bottle }) => bottle.BottleState === BottleState.CONSUMED,
  ],
  [
    /\b(pending|ordered|arriving|on (the|their|its) way)\b/gi,
    ({ bottle }) => bottle.BottleState === BottleState.PENDING,
  ],
  [
    /\bready( to (drink|open|be opened))?\b/gi,
    ({ bottle, purchase }, ready) => bottle.BottleState === BottleState.IN_MY_CELLAR && ready.has(purchase.iWine),
  ],
];

/** Mentions pending bottles, because the app's cellar lists include them. */
function tally(owned: OwnedBottle[]) {
  const { pending } = countStates(owned);
  const coming = pending > 0 ? `, ${pending} of them on the way` : '';
  return `${count(winesOf(owned).length, 'wine')}, ${count(owned.length, 'bottle')} in all${coming}`;
}

const namedIn = (text: string) =>
  text.split(/[\s?!.,]+/).filter((word) => word && !QUESTION_WORDS.has(word.toLowerCase()));

/** Matches bottles whose wine fits a term: a place, a colour, a grape, a vintage. */
function matcher({ store }: Viewer, term: string) {
  const families = new Set(findFamilies(store, term).map(({ iMasterFamily }) => iMasterFamily));
  const { vintage } = splitTerm(term);
  return ({ purchase }: OwnedBottle) => {
    const { iMasterFamily, Vintage } = findWine(store, purchase.iWine);
    return families.has(iMasterFamily) && (vintage ?? Vintage) === Vintage;
  };
}

function countWines(viewer: Viewer, prompt: string) {
  const question = PLACE_NAMES.reduce((text, [words, place]) => text.replace(words, place), prompt);
  const [stateWords, isMatch] = STATES.find(([words]) => question.search(words) >= 0) ?? [];
  const ready = new Set(readyWines(viewer));
  const all = bottlesOfMember(viewer.store, viewer.iUser);
  const unconsumed = all.filter(({ bottle }) => bottle.BottleState !== BottleState.CONSUMED);
  const counted = isMatch ? all.filter((one) => isMatch(one, ready)) : unconsumed;

  const named = namedIn(question);
  if (named.length === 0) return `You have ${tally(unconsumed)}.`;
  const matchers = (stateWords ? question.replace(stateWords, ' ') : question)
    .split(/,|\s(?:and|or)\s/i)
    .map((part) => namedIn(part).map((word) => word.replace(/(?<=\w{3})s$/, '')))
    .filter((words) => words.length > 0)
    .map((words) => matcher(viewer, words.join(' ')));
  const found = matchers.length === 0 ? counted : counted.filter((one) => matchers.some((matches) => matches(one)));

  const asked = `“${named.join(' ')}”`;
  if (found.length > 0) return `For ${asked} I count ${tally(found)}.`;
  return /\b(how (many|much)|any)\b/i.test(prompt)
    ? `I find nothing for ${asked} among the places, colours, grapes and names of your ${count(counted.length, 'bottle')}.`
    : `I can’t tell. What I know is that you have ${tally(unconsumed)}.`;
}

const REPLIES: [word: RegExp, reply: (viewer: Viewer, prompt: string) => string][] = [
  [/\bhow many\b/i, countWines],
  [/\bready to drink\b/i, readyToDrink],
  [/\bvaluable\b/i, mostValuable],
  [/\bflight\b/i, suggestFlight],
  [/\b(with|for|drink|open|pairs?)\b/i, goesWith],
];

/** Odd responses that the app must handle. */
const ODD_REPLIES = new Map<string, unknown>([
  ['quotes', 'The label says "Grand Vin".\nThe back says "Serve cool".\n\tSo do I.'],
  ['object', { advice: 'Decant', hours: 2 }],
  ['silence', ''],
]);

export function replyTo(viewer: Viewer, prompt: string) {
  const odd = [...ODD_REPLIES.keys()].find((word) => prompt.toLowerCase().includes(word));
  if (odd !== undefined) return ODD_REPLIES.get(odd);
  if (inCellar(viewer).length === 0) return 'Your cellar is empty.';
  const [, reply = countWines] = REPLIES.find(([word]) => word.test(prompt)) ?? [];
  return reply(viewer, prompt);
}
