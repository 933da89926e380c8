import * as settings from './settings';
import { getMyProfile } from './profile';
import { connectToService } from './testing/connectToService';

it('saves what the member chose, and leaves the rest', async () => {
  const { sent } = await connectToService();
  const before = await settings.fetchNotificationSettings();
  expect(await settings.updateNotificationSettings({ siteNews: !before.siteNews })).toEqual({
    ...before,
    siteNews: !before.siteNews,
  });

  await settings.updatePrivacySettings({
    acceptComments: 30,
    profileDisplay: 20,
    browseable: 10,
    realName: 0,
    hideBottleCount: 1,
  });
  expect(await settings.fetchPrivacySettings()).toMatchObject({ GS_AcceptComments: 30, HideBottleCount: true });

  const { Preferences, LCID } = await getMyProfile();
  await settings.updateDisplaySettings({ storeName: undefined, showFABAnimation: 0 });
  expect(sent.at(-1)?.body).toBe('{"showFABAnimation":0,"currencySwitch":0}');
  expect(await getMyProfile()).toMatchObject({ LCID, Preferences: { ...Preferences, ShowFABAnimation: 0 } });
});
