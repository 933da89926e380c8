import {
  getDisplayKey,
  getPublicationName,
  ProAbbreviationUpdates,
  ProPublicationKeys,
  ProPublications,
  ProScoreKeys,
} from './reviewSources';

it('maps old and current keys of a publication to a single one', () => {
  const keys: string[] = Object.values(ProPublications);
  expect(new Set(keys).size).toBe(keys.length);
  for (const [old, current] of Object.entries(ProAbbreviationUpdates)) {
    expect(keys).not.toContain(old);
    expect(keys).toContain(current);
  }
  expect(ProScoreKeys).toEqual(expect.arrayContaining([...ProPublicationKeys]));
  const scored = new Set(ProScoreKeys.map(getDisplayKey));
  expect(keys).toEqual(expect.arrayContaining([...scored]));
  // The only one without scores.
  expect(keys.filter((key) => !scored.has(key))).toEqual([ProPublications['Westmarch Windows']]);
});

it.each([
  ['HTAST', 'Harrowfen Tastings'],
  ['HT', 'Harrowfen Tastings'],
  ['new', 'new'],
])('calls %s "%s"', (key, name) => expect(getPublicationName(key)).toBe(name));
