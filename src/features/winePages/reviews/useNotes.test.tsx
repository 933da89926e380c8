import { act, renderHook } from '@testing-library/react-native';

import { mockApi } from '@/api/testing/mockApi';
import { wrapWith } from '@/design-system/testing/renderWith';
import { userSlice } from '@/store/members/usersSlice';
import { startSlices } from '@/store/testing/startSlices';
import { selectAllNotesOfWine } from '@/store/wines/notesOfWine';
import { setNoteScopedSortBy, wineSlice } from '@/store/wines/winesSlice';

import { useMoreNotes, useNotes } from './useNotes';

const useBoth = () => ({ ...useNotes({ iWine: 5 }), ...useMoreNotes(5) });

it("fetches all pages in the same sort order, and doesn't retry automatically", async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const notes = Array.from({ length: 120 }, (_, index) => (index === 40 ? null : { iNote: index + 1 }));
  const pages: string[] = [];
  let status = 200;
  mockApi(({ query }) => {
    const { offset, sortBy, my } = query as { offset: number; sortBy: number; my?: boolean };
    if (!my) pages.push(`${offset} by ${sortBy}`);
    return { status, body: notes.slice(offset, offset + 50) };
  });
  const store = startSlices({ users: userSlice.reducer, wines: wineSlice.reducer });
  const { result } = renderHook(useBoth, { wrapper: wrapWith(store) });
  const run = async (action: keyof ReturnType<typeof useBoth>, count = 1) => {
    for (let time = 0; time < count; time++) {
      await act(async () => {
        result.current[action]();
        await new Promise((resolve) => setTimeout(resolve, 10));
      });
    }
    return pages.splice(0);
  };

  expect(await run('refreshTastingNotes')).toEqual(['0 by 1']);
  expect(await run('onEndReached', 4)).toEqual(['49 by 1', '98 by 1']);
  expect(selectAllNotesOfWine(store.getState(), 5)).toHaveLength(119);

  status = 500;
  store.dispatch(setNoteScopedSortBy('scoreFirst'));
  expect(await run('refreshTastingNotes')).toEqual(['0 by 3']);
  // No automatic retry: it would loop in a list that is scrolled to its end.
  expect(await run('onEndReached')).toEqual([]);
  status = 200;
  expect(await run('tryAgain')).toEqual(['0 by 3']);
  expect(await run('onEndReached', 4)).toEqual(['49 by 3', '98 by 3']);
});
