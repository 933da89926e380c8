import { renderHook } from '@testing-library/react-native';

import { useSheetScrollEvents } from './sheetScrollables';

const mockScrollBack = jest.fn();
jest.mock('@gorhom/bottom-sheet', () => ({
  useScrollEventsHandlersDefault: () => ({
    handleOnScroll: mockScrollBack,
    handleOnEndDrag: mockScrollBack,
    handleOnMomentumEnd: mockScrollBack,
  }),
}));

it('scrolls the content of a moving sheet back once per event, although that reports further events', () => {
  const { result } = renderHook(() => useSheetScrollEvents({} as never, {} as never));
  const { handleOnScroll, handleOnEndDrag, handleOnMomentumEnd } = result.current;
  const reportAll = () =>
    [handleOnScroll, handleOnEndDrag, handleOnMomentumEnd].forEach((handle) => handle?.({} as never, {} as never));
  mockScrollBack.mockImplementation(reportAll);

  reportAll();

  expect(mockScrollBack).toHaveBeenCalledTimes(3);
});
