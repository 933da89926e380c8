import { BottleState, NON_VINTAGE } from '@/constants/bottles';

import type { Viewer } from '../http/api';
import { bottlesOfMember, type OwnedBottle } from './ownedBottles';
import { bottleValue, drinkingWindow } from './wineFacts';
import { findWine, wineIdentity } from './wineIdentity';

const inCellar = ({ store, iUser }: Viewer) =>
  bottlesOfMember(store, iUser).filter(({ bottle }) => bottle.BottleState === BottleState.IN_MY_CELLAR);

const winesOf = (owned: OwnedBottle[]) => [...new Set(owned.map(({ purchase }) => purchase.iWine))];

/** The app turns the marker into a card of the wine. */
function mention({ store }: Viewer, iWine: number) {
  const { Wine, Vintage } = wineIdentity(store, findWine(store, iWine));
  return `**${Vintage === NON_VINTAGE ? 'N.V.' : Vintage} ${Wine}** ((iWine ${iWine}))`;
}

function readyToDrink(viewer: Viewer) {
  const year = viewer.store.clock.year();
  const ready = winesOf(inCellar(viewer)).filter((iWine) => {
    const { BeginConsume = 9999, EndConsume = 9999 } = drinkingWindow(viewer, findWine(viewer.store, iWine)) ?? {};
    return BeginConsume <= year && year <= EndConsume;
  });
  if (ready.length === 0) return 'Nothing in your cellar is ready yet. Patience!';
  const list = ready.slice(0, 2).map((iWine) => `- ${mention(viewer, iWine)}`);
  return `These are at their best now:\n\n${list.join('\n')}\n\nGive them an hour of air. ((drinking windows of ${year}))`;
}

/** Members ask for a wine by what stands on the table. */
function goesWith(viewer: Viewer) {
  const wines = winesOf(inCellar(viewer)).slice(0, 3);
  if (wines.length === 0) return 'Your cellar is empty.';
  const rows = wines.map((iWine, index) => `| ${mention(viewer, iWine)} | ${index + 1} h |`);
  return `I would open one of these:\n\n| Wine | Decant |\n|---|---|\n${rows.join('\n')}\n\n1. Stand the bottle up in the morning.\n2. Serve it cool.`;
}

function mostValuable(viewer: Viewer) {
  const { store, member } = viewer;
  const valueOf = ({ purchase }: OwnedBottle) =>
    bottleValue(viewer, findWine(store, purchase.iWine), purchase.iSize) ?? 0;
  const [first, ...others] = inCellar(viewer);
  if (!first) return 'Your cellar is empty.';
  const best = others.reduce((top, one) => (valueOf(one) > valueOf(top) ? one : top), first);
  return `Your most valuable bottle is ${mention(viewer, best.purchase.iWine)}, at about ${valueOf(best)} ${member.CurrencyCode}.`;
}

function countBottles(viewer: Viewer) {
  const owned = inCellar(viewer);
  return `You have **${owned.length} bottles** of **${winesOf(owned).length} wines** in your cellar.`;
}

/** By a word in the prompt. The odd ones are what the app has to cope with. */
const REPLIES: [word: string, reply: (viewer: Viewer) => unknown][] = [
  ['ready to drink', readyToDrink],
  ['valuable', mostValuable],
  [' with ', goesWith],
  ['quotes', () => 'The label says "Grand Vin".\nThe back says "Serve cool".\n\tSo do I.'],
  ['object', () => ({ advice: 'Decant', hours: 2 })],
  ['silence', () => ''],
];

export function replyTo(viewer: Viewer, prompt: string) {
  const [, reply = countBottles] = REPLIES.find(([word]) => prompt.toLowerCase().includes(word)) ?? [];
  return reply(viewer);
}
