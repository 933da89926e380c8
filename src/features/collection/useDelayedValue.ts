import { useDeferredValue, useEffect, useState } from 'react';

import type { CollectionScope } from '@/store/collection/model/scopes';
import { afterFrame } from '@/utils/afterFrame';

/**
 * The value as it was until the frame after its change is on the screen. `useDeferredValue` alone begins with the work
 * before that frame, and a pressed sort order or filter waits for its mark. Another scope is shown without delay.
 */
export function useDelayedValue<Value>(value: Value, scope: CollectionScope): Value {
  const [followed, setFollowed] = useState({ value, scope });
  const isBehind = followed.value !== value || followed.scope !== scope;
  useEffect(() => (isBehind ? afterFrame(() => setFollowed({ value, scope })) : undefined), [isBehind, value, scope]);
  return useDeferredValue(followed.scope === scope ? followed.value : value);
}
