import type { CellarAgentResponse } from '@/api/records/assistant';
import type { CellarListResponse } from '@/api/records/bottle';
import type { Wine } from '@/api/records/wine';

import { signIn, startService } from './testing/signIn';

type Row = CellarListResponse['Results'][number];

const { service } = startService();

async function ask(prompt: string) {
  const member = await signIn(service);
  const { data } = await member.post<CellarAgentResponse>('/agent/cellar', { prompt });
  const answer = String(data?.response);
  const ids = [...answer.matchAll(/\(\(iWine (\d+)\)\)/g)].map(([, iWine]) => iWine);
  const wines = await Promise.all(ids.map((iWine) => member.get<Wine>(`/wines/${iWine}`)));
  return { answer, wines };
}

test.each([
  ['Italy', ({ Country }: Row) => Country === 'Italy'],
  ['the United States', ({ Country }: Row) => Country === 'USA'],
  ['Médoc 2015', ({ SubRegion, Vintage }: Row) => SubRegion === 'Médoc' && Vintage === 2015],
  ['France and Italy', ({ Country }: Row) => Country === 'France' || Country === 'Italy'],
  ['Narnia', () => false],
])('counts the wines from %s', async (place, isFromThere) => {
  const { Results } = await (await signIn(service)).post<CellarListResponse>('/my/wines', {});
  const found = Results.filter((row) => row.BottleState !== 0 && isFromThere(row));
  const { answer } = await ask(`How many wines do I have from ${place} ?`);
  const wines = new Set(found.map(({ iWine }) => iWine)).size;
  expect(answer).toMatch(
    found.length === 0
      ? /nothing for “Narnia”/
      : new RegExp(`\\*\\*${wines} wines?\\*\\*.*\\*\\*${found.length} bottle`),
  );
});

test.each([
  ['are on their way', ({ BottleState }: Row) => BottleState === -1],
  ['have I drunk from Germany', ({ BottleState, Country }: Row) => BottleState === 0 && Country === 'Germany'],
])('answers "How many bottles %s?"', async (question, isMatch) => {
  const { Results } = await (await signIn(service)).post<CellarListResponse>('/my/wines', {});
  const { answer } = await ask(`How many bottles ${question}?`);
  expect(answer).toContain(`**${Results.filter(isMatch).length} bottles**`);
});

test.each([
  ['grilled trout', 'White'],
  ['lamb', 'Red'],
  ['lamb, if I want a white wine', 'White'],
  ['white fish', 'White'],
  ['red meat stew', 'Red'],
])('suggests wines for %s', async (meal, type) => {
  const { wines } = await ask(`What should I drink tonight with ${meal}?`);
  expect(wines.map(({ Type }) => Type)).toEqual([type, type, type]);
});

test.each([
  ['using my collection', ['Sparkling', 'Red', 'Fortified']],
  ['of whites', ['White', 'White', 'White']],
])('suggests a flight %s from light to heavy', async (choice, types) => {
  const { wines } = await ask(`Can you suggest a wine flight ${choice}?`);
  expect(wines.map(({ Type }) => Type)).toEqual(types);
});

test.each([
  [112015, /^## You probably will/],
  [1032013, /^## Probably not[^]* 74 points/],
  [152019, /^## Probably not[^]* don’t like/],
])('predicts from the member’s own opinion whether they will like wine %i', async (iWine, answer) => {
  const member = await signIn(service);
  expect((await member.get<{ data: string }>(`/insights/${iWine}`)).data).toMatch(answer);
});
