import { ProAbbreviationUpdates, ProPublicationKeys, ProPublications, ProScoreKeys } from './reviewSources';

const toCurrent = (key: string) => (ProAbbreviationUpdates as Record<string, string>)[key] ?? key;

it('knows each publication by one key, whichever of its keys the records carry', () => {
  const keys: string[] = Object.values(ProPublications);
  expect(new Set(keys).size).toBe(35);
  for (const [old, current] of Object.entries(ProAbbreviationUpdates)) {
    expect(keys).not.toContain(old);
    expect(keys).toContain(current);
  }
  expect(ProScoreKeys).toEqual(expect.arrayContaining([...ProPublicationKeys]));
  const scored = new Set(ProScoreKeys.map(toCurrent));
  expect(keys.filter((key) => !scored.has(key))).toHaveLength(1);
  expect(scored.size).toBe(34);
});
