import { renderHook } from '@testing-library/react-native';

import { useDeepMemo } from './useDeepMemo';

it('recomputes only if the dependencies differ in content', () => {
  const compute = jest.fn(() => ({}));
  const { result, rerender } = renderHook(({ ids }: { ids: number[] }) => useDeepMemo(compute, [ids]), {
    initialProps: { ids: [1, 2] },
  });
  const first = result.current;
  rerender({ ids: [1, 2] });
  expect(result.current).toBe(first);
  rerender({ ids: [2, 1] });
  expect(result.current).not.toBe(first);
  expect(compute).toHaveBeenCalledTimes(2);
});
