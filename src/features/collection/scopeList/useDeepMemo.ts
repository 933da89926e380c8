import { isEqual } from 'es-toolkit/predicate/isEqual';
import { useState } from 'react';

function createMemory<Value>() {
  let known: { dependencies: readonly unknown[]; value: Value } | undefined;
  return (compute: () => Value, dependencies: readonly unknown[]): Value => {
    if (!known || !isEqual(known.dependencies, dependencies)) known = { dependencies, value: compute() };
    return known.value;
  };
}

/** Computes anew only when the dependencies differ in what they hold. A change inside a kept record isn't seen. */
export function useDeepMemo<Value>(compute: () => Value, dependencies: readonly unknown[]): Value {
  const [remember] = useState(createMemory<Value>);
  return remember(compute, dependencies);
}
