import { isEqual } from 'es-toolkit/predicate/isEqual';
import { useState } from 'react';

function createCache<Value>() {
  let cached: { dependencies: readonly unknown[]; value: Value } | undefined;
  return (compute: () => Value, dependencies: readonly unknown[]): Value => {
    if (!cached || !isEqual(cached.dependencies, dependencies)) cached = { dependencies, value: compute() };
    return cached.value;
  };
}

/** `useMemo` with a deep comparison of the dependencies. Doesn't notice objects that are mutated in place. */
export function useDeepMemo<Value>(compute: () => Value, dependencies: readonly unknown[]): Value {
  const [memoize] = useState(createCache<Value>);
  return memoize(compute, dependencies);
}
