// The Hermes command line only measures whole milliseconds: shorter work is repeated until it can be timed.
const now = () => (typeof performance === 'undefined' ? Date.now() : performance.now());
const MIN_DURATION_MS = 20;

const getMedian = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1]!;

/** The median time of one call, in milliseconds. `prepare` runs before each call and isn't timed. */
export function time<Input>(work: (input: Input) => unknown, prepare: () => Input, rounds = 11): number {
  const times: number[] = [];
  for (let round = 0; round < rounds; round++) {
    const input = prepare();
    const started = now();
    work(input);
    times.push(now() - started);
  }
  return getMedian(times);
}

/** The same for short work that needs no preparation. */
export function timeRepeated(work: () => unknown, rounds = 11): number {
  let repeats = 1;
  const run = () => {
    const started = now();
    for (let i = 0; i < repeats; i++) work();
    return now() - started;
  };
  while (run() < MIN_DURATION_MS) repeats *= 2;
  const times: number[] = [];
  for (let round = 0; round < rounds; round++) times.push(run() / repeats);
  return getMedian(times);
}
