import '@/navigation/testing/mockRouter';

import { fireEvent, render, screen } from '@testing-library/react-native';

import { openedScreen } from '@/navigation/testing/expoRouter';
import { openRoute } from '@/navigation/testing/openRoute';
import type { ActivityPost } from '@/constants/activity';
import { BottomSheetModalContext } from '@/design-system/sheets/choices/BottomSheetModalContext';
import type { ActionMenuItemProps, SelectSheetRequest } from '@/design-system/sheets/choices/SelectSheetRequest';
import { IntlForTests } from '@/localisation/IntlForTests';
import type { ActivityFeedItem } from '@/store/activity/activitiesSlice';

import { SocialActionMenuButton } from './SocialActionMenuButton';

function openMenu(type: ActivityPost, socialItem: Partial<ActivityFeedItem> = {}) {
  let options: ActionMenuItemProps[] = [];
  const openModal = (request: SelectSheetRequest) => {
    if (request.type === 'ActionMenu') options = [...(request.options ?? [])];
  };
  render(
    <BottomSheetModalContext value={{ openModal }}>
      <SocialActionMenuButton socialItem={socialItem as ActivityFeedItem} type={type} wineId={5} />
    </BottomSheetModalContext>,
    { wrapper: IntlForTests },
  );
  fireEvent.press(screen.getByLabelText('open card action menu'));
  return options;
}

it.each([
  ['Comment', '/activityLanding', 'View Wine, Share Wine, View Details, Add Comment, Report, View Member Profile'],
  ['Comment', '/wine/tastingNoteComments', 'Share Wine, Report, View Member Profile'],
  ['Purchase', '/activityLanding', 'View Wine, Share Wine, View Member Profile'],
  ['Consumed', '/activityLanding', 'View Wine, Share Wine, View Member Profile'],
  ['Note', '/activityLanding', 'View Wine, Share Wine, Report, View Member Profile'],
] as const)('offers for a %s on %s: %s', (type, path, labels) => {
  openedScreen.pathname = path;
  expect(
    openMenu(type)
      .map(({ label }) => label)
      .join(', '),
  ).toBe(labels);
});

it('reports a comment whose member is unknown', () => {
  const report = openMenu('Comment', { iNote: 7, iComment: 9, Comment: 'Rude' }).find(
    ({ label }) => label === 'Report',
  );
  report?.onPress?.();
  const { reportInformation } = openRoute.mock.lastCall[1];
  expect(JSON.parse(reportInformation)).toEqual({
    type: 'comment',
    iWine: '5',
    iNote: '7',
    iComment: '9',
    iCommentUser: '',
    commenterName: '',
    commentDate: '',
    comment: 'Rude',
  });
});
