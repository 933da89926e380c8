import { answerRequests } from '@/api/testing/answerRequests';
import { openScreens } from '@/design-system/testing/openScreens';
import { openRoute } from '@/navigation/testing/openRoute';
import { appStore } from '@/store/testing/appStore';

import { NoteDeepLink } from './deepLinks';

it('opens a note although the answer says nothing of its wine', async () => {
  answerRequests(() => ({ status: 200, body: { Note: { iNote: 9, iWine: '5' }, Comments: null } }));
  await openScreens({ home: () => null, n: NoteDeepLink }, appStore, '/n?iNote=9');
  expect(openRoute).toHaveBeenLastCalledWith('wine/tastingNoteComments', { iNote: '9', iWine: '5' });
});
