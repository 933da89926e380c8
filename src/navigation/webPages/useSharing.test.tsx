import { renderHook } from '@testing-library/react-native';

import { track } from '@/analytics/testing/track';
import { IntlForTests } from '@/localisation/IntlForTests';
import { openShareSheet } from '@/platform/shareSheet';
import { PROFILE_URL, REVIEW_URL, WINE_URL } from '@/platform/webUrls';
import { sendMessage } from '@/store/messages/sendMessage';

import { useSharing } from './useSharing';

jest.mock('@/platform/shareSheet', () => ({ openShareSheet: jest.fn() }));
jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));
jest.mock('../currentRoute/useReadRoute', () => ({ useReadRoute: () => () => ({ pathName: '/search' }) }));

const openSheet = jest.mocked(openShareSheet);

const getSharing = (options: Parameters<typeof useSharing>[0]) =>
  renderHook(() => useSharing(options), { wrapper: IntlForTests }).result.current;

it.each([
  ['shareWine', { wineId: 5 }, `${WINE_URL}/5`, 'Share a Wine', { share_type: 'wine', iWine: 5 }],
  ['shareProfile', { profileId: 6 }, `${PROFILE_URL}/6`, 'Share a Profile', { share_type: 'profile', iUser: 6 }],
  ['shareReview', { reviewId: 7 }, `${REVIEW_URL}/7`, 'Share a Wine Tasting Note', { share_type: 'review', iNote: 7 }],
] as const)('%s shares the page of %j', async (share, options, url, title, described) => {
  openSheet.mockResolvedValue('shared');
  await getSharing({ ...options, message: 'Look' })[share]();
  expect(openSheet).toHaveBeenCalledWith({ url, title, message: 'Look' });
  const properties = { category: 'share', entity: 'share', screen_name: '/search', ...described };
  expect(track.mock.calls).toEqual([
    ['press share', expect.objectContaining({ ...properties, action: 'press' })],
    ['complete share', expect.objectContaining({ ...properties, action: 'complete', did_complete_share: true })],
  ]);
});

it.each([
  ['dismissed', false],
  ['failed', false],
  ['copied', true],
] as const)('with the outcome "%s", tracks the share as complete: %s', async (outcome, isComplete) => {
  openSheet.mockResolvedValue(outcome);
  await getSharing({ reviewId: 7 }).shareReview({ containerName: 'review action sheet' });
  expect(track).toHaveBeenLastCalledWith(
    'complete share',
    expect.objectContaining({ container_name: 'review action sheet', did_complete_share: isComplete }),
  );
  // Without a message, copying a link would have no visible effect.
  expect(sendMessage).toHaveBeenCalledTimes(outcome === 'copied' ? 1 : 0);
});

it('shares nothing without an id', async () => {
  const { shareWine, shareProfile, shareReview } = getSharing({});
  await Promise.all([shareWine(), shareProfile(), shareReview()]);
  expect(openSheet).not.toHaveBeenCalled();
  expect(track).not.toHaveBeenCalled();
});
