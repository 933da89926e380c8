import { act, renderHook } from '@testing-library/react-native';

import { useFetch } from './useFetch';

type Request = { resolve: (data: string) => void; reject: (error: Error) => void };

it('keeps a response during a refetch and if that fails, but not for another request', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const requests: Request[] = [];
  const fetch = () => new Promise<string>((resolve, reject) => requests.push({ resolve, reject }));
  const fetchOther = () => fetch();
  const complete = (index: number, end: (request: Request) => void) => act(async () => end(requests[index]!));

  const { result, rerender } = renderHook(useFetch<string>, { initialProps: fetch });
  expect(result.current).toMatchObject({ data: undefined, isLoading: true, hasFailed: false });
  await complete(0, ({ reject }) => reject(new Error()));
  expect(result.current).toMatchObject({ data: undefined, isLoading: false, hasFailed: true });
  await act(async () => result.current.retry());
  expect(result.current).toMatchObject({ isLoading: true, hasFailed: false });
  await complete(1, ({ resolve }) => resolve('first'));

  await act(async () => result.current.retry());
  expect(result.current).toMatchObject({ data: 'first', isLoading: true, hasFailed: false });
  await complete(2, ({ reject }) => reject(new Error()));
  expect(result.current).toMatchObject({ data: 'first', isLoading: false, hasFailed: true });

  await act(async () => result.current.retry());
  rerender(fetchOther);
  expect(result.current).toMatchObject({ data: undefined, isLoading: true, hasFailed: false });
  await complete(3, ({ resolve }) => resolve('late'));
  expect(result.current.data).toBeUndefined();
  await complete(4, ({ resolve }) => resolve('other'));
  expect(result.current).toMatchObject({ data: 'other', isLoading: false, hasFailed: false });
});
