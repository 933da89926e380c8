import { BottleState, isConsumedBottle } from './bottles';

it.each([
  [{ BottleState: BottleState.CONSUMED }, true],
  [{ BottleState: BottleState.IN_MY_CELLAR }, false],
  [{ iBottle: 7 }, false],
  ['0', false],
  [null, false],
  [undefined, false],
])('%j is a consumed bottle: %p', (record, isConsumed) => expect(isConsumedBottle(record)).toBe(isConsumed));
