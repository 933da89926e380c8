import * as settings from './settings';
import { getMyProfile } from './profile';
import { mockApi, type MockResponse } from './testing/mockApi';
import { connectToService } from './testing/connectToService';

const PRIVACY = { acceptComments: 30, profileDisplay: 20, browseable: 10, realName: 0, hideBottleCount: 1 } as const;

it('saves the changed settings, and keeps the others', async () => {
  const { requests } = await connectToService();
  const before = await settings.fetchNotificationSettings();
  expect(await settings.updateNotificationSettings({ siteNews: !before.siteNews })).toEqual({
    ...before,
    siteNews: !before.siteNews,
  });

  await settings.updatePrivacySettings(PRIVACY);
  expect(await settings.fetchPrivacySettings()).toMatchObject({ GS_AcceptComments: 30, HideBottleCount: true });

  const { Preferences, LCID } = await getMyProfile();
  await settings.updateDisplaySettings({ storeName: undefined, showFABAnimation: 0 });
  expect(requests.at(-1)?.body).toBe('{"showFABAnimation":0,"currencySwitch":0}');
  expect(await getMyProfile()).toMatchObject({ LCID, Preferences: { ...Preferences, ShowFABAnimation: 0 } });
});

it.each<[string, MockResponse[], string]>([
  ['saves settings whose first response is lost', [{}, { status: 200, body: {} }], 'saved'],
  ['gives up after a second lost response', [{}, {}], 'failed'],
  ['does not repeat rejected settings', [{ status: 400 }], 'failed'],
])('%s', async (_, responses, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const requests = mockApi(() => responses[requests.length - 1]!);
  const outcome = settings.updatePrivacySettings(PRIVACY).then(
    () => 'saved',
    () => 'failed',
  );
  expect(await outcome).toBe(expected);
  expect(requests).toHaveLength(responses.length);
});
