import { prepareIntl } from '.';

const own = { Locale: Intl.Locale, PluralRules: Intl.PluralRules };
afterEach(() => Object.assign(Intl, own));

const plural = (locale: string, count: number) => new Intl.PluralRules(locale).select(count);

it('leaves a complete Intl alone', async () => {
  await prepareIntl('de-DE');
  expect(Intl).toMatchObject(own);
});

it('adds the plural rules of the requested languages to an engine without any', async () => {
  Object.assign(Intl, { Locale: undefined, PluralRules: undefined });
  // The start of the app prepares two locales at the same time.
  await Promise.all([prepareIntl('en-US'), prepareIntl('fr-CA')]);
  expect([plural('en-US', 0), plural('en-US', 1), plural('fr-CA', 0)]).toEqual(['other', 'one', 'one']);

  await prepareIntl('pt-PT');
  await prepareIntl('ja-JP');
  await prepareIntl('sw-KE');
  expect([plural('pt-PT', 0), plural('ja-JP', 1), plural('sw-KE', 1)]).toEqual(['other', 'other', 'one']);
});
