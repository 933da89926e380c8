import * as assistant from './assistant';
import { getToken } from './messaging';
import { inboxMessages } from './records/inboxMessage';
import { fetchNotificationSettings, fetchPrivacySettings, updateNotificationSettings } from './settings';
import { mockApi } from './testing/mockApi';

const wine = { iWine: 5 };

it.each<[string, () => Promise<unknown>, unknown, unknown]>([
  [
    'levels as strings',
    fetchPrivacySettings,
    { ProfileDisplay: '30', fRealName: '1' },
    { ProfileDisplay: 30, fRealName: true },
  ],
  ['missing privacy levels', fetchPrivacySettings, {}, 'failed'],
  [
    'switches as numbers and null',
    fetchNotificationSettings,
    { siteNews: 1, newComment: null },
    { siteNews: true, newComment: false },
  ],
  ['an array as switches', fetchNotificationSettings, [true], 'failed'],
  ['a changed switch without a response body', () => updateNotificationSettings({ siteNews: true }), undefined, null],
  ['an object as the text about a wine', () => assistant.getInsightsSummarizeWine(wine), { data: {} }, {}],
  [
    'invalid rows and fields among similar wines',
    () => assistant.getInsightsSimilarWines(wine),
    { data: [null, {}, { name: 1884, iMasterFamily: '3', summary: {} }] },
    [{ name: '1884', iMasterFamily: 3, similarity: '', variety: '', sub_region: '', summary: '' }],
  ],
  ['a string as similar wines', () => assistant.getInsightsSimilarWines(wine), { data: 'none' }, []],
  [
    'an array as a reply in the chat',
    () => assistant.sendCellarAgentPrompt({ prompt: '' }),
    { data: [] },
    { text: '' },
  ],
  ['an object as the token of the inbox', getToken, { token: {} }, {}],
])('handles %s', async (_, load, body, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  mockApi(() => ({ status: 200, body }));
  expect(await load().catch(() => 'failed')).toEqual(expected);
});

const message = (type: string, title?: unknown) => ({
  messageId: `${type} ${title}`,
  inboxMetadata: { title },
  content: { payload: { type } },
});

it('skips invalid, duplicate and empty messages', () => {
  const list = [null, 5, message('Default', 'News'), message('Default', 'News'), message('Default', null)];
  const read = inboxMessages([...list, message('SeasonGreeting', ''), message('PendingReceipt')]);
  expect(read?.map(({ messageId }) => messageId)).toEqual(['Default News', 'PendingReceipt undefined']);
  expect(inboxMessages([message('Default', null)])).toEqual([]);
  expect(inboxMessages({ News: message('Default', 'News') })).toBeUndefined();
});
