import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { Text } from 'react-native';

import { wrapWith } from '@/design-system/testing/renderWith';
import { selectQuery } from '@/store/collection/cellarSelectors';
import { appStore } from '@/store/testing/appStore';

import { useSearchOnOpening } from '../scopeList/useSearchOnOpening';
import { useLeaveScope } from './useLeaveScope';

function Scope() {
  useSearchOnOpening();
  return <Text onPress={useLeaveScope()}>Leave</Text>;
}

it('clears the query on leaving, and applies the same param when opened again', async () => {
  const getQuery = () => selectQuery(appStore.getState());
  renderRouter({ scope: Scope }, { initialUrl: '/scope?queryParam=amber', wrapper: wrapWith(appStore) });
  expect(getQuery()).toBe('amber');
  await act(async () => fireEvent.press(screen.getByText('Leave')));
  expect(getQuery()).toBe('');
  await act(async () => router.setParams({ queryParam: 'amber' }));
  expect(getQuery()).toBe('amber');
});
