import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { answerRequests } from '@/api/testing/answerRequests';
import { appStore } from '@/store/testing/appStore';

import { useBottlesMyCellar } from './useBottlesMyCellar';

it('loads the collection first, then all else about the wine, whatever fails', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const sent = answerRequests(() => ({ status: 500 }));
  const useUpdate = ({ wineId }: { wineId?: number }) => useBottlesMyCellar({ wineId }).getUpdateFn();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={appStore}>{children}</Provider>;
  const { result, rerender } = renderHook(useUpdate, { initialProps: {}, wrapper });
  expect(await result.current()).toBe(false);
  expect(sent).toEqual([]);

  rerender({ wineId: 7 });
  expect(await result.current()).toBe(true);
  expect(sent.map(({ request }) => request)).toEqual([
    'post /my/wines',
    'get /wines/report/drinkability',
    'get /bottles/wine/7',
    'get /wines/7',
  ]);
});
