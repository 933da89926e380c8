import { act } from '@testing-library/react-native';

export const advanceTimers = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** Long enough for requests and the next screen, whose timer may only be set when the first `act` ends. */
export async function flushTimers() {
  await advanceTimers(1000);
  await advanceTimers(1000);
}
