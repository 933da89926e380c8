import { act, renderHook } from '@testing-library/react-native';

import { useAnswer } from './useAnswer';

type Request = { resolve: (answer: string) => void; reject: (failure: Error) => void };

it('keeps an answer while it is asked for again and when that fails, but not for another question', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const requests: Request[] = [];
  const ask = () => new Promise<string>((resolve, reject) => requests.push({ resolve, reject }));
  const askOther = () => ask();
  const settle = (index: number, end: (request: Request) => void) => act(async () => end(requests[index]!));

  const { result, rerender } = renderHook(useAnswer<string>, { initialProps: ask });
  expect(result.current).toMatchObject({ answer: undefined, isLoading: true, hasFailed: false });
  await settle(0, ({ reject }) => reject(new Error()));
  expect(result.current).toMatchObject({ answer: undefined, isLoading: false, hasFailed: true });
  await act(async () => result.current.retry());
  expect(result.current).toMatchObject({ isLoading: true, hasFailed: false });
  await settle(1, ({ resolve }) => resolve('first'));

  await act(async () => result.current.retry());
  expect(result.current).toMatchObject({ answer: 'first', isLoading: true, hasFailed: false });
  await settle(2, ({ reject }) => reject(new Error()));
  expect(result.current).toMatchObject({ answer: 'first', isLoading: false, hasFailed: true });

  await act(async () => result.current.retry());
  rerender(askOther);
  expect(result.current).toMatchObject({ answer: undefined, isLoading: true, hasFailed: false });
  await settle(3, ({ resolve }) => resolve('late'));
  expect(result.current.answer).toBeUndefined();
  await settle(4, ({ resolve }) => resolve('other'));
  expect(result.current).toMatchObject({ answer: 'other', isLoading: false, hasFailed: false });
});
