import { act } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';

import { wrapWith } from '@/design-system/testing/renderWith';
import { selectQuery } from '@/store/collection/cellarSelectors';
import { saveQuery } from '@/store/collection/cellarSlice';
import { appStore } from '@/store/testing/appStore';

import { CellarLanding } from './CellarLanding';

it('clears the search of a list that was left with the back key', async () => {
  renderRouter(
    { _layout: () => <Stack />, landing: CellarLanding, scope: () => null },
    { initialUrl: '/landing', wrapper: wrapWith(appStore) },
  );
  await act(async () => router.push('/scope'));
  await act(async () => void appStore.dispatch(saveQuery('amber')));
  await act(async () => router.back());
  expect(selectQuery(appStore.getState())).toBe('');
});
