import { useDeferredValue, useEffect, useState } from 'react';

import type { CollectionScope } from '@/store/collection/model/scopes';
import { afterFrame } from '@/utils/afterFrame';

/**
 * Returns the previous value until a frame with the change has been painted. `useDeferredValue` alone starts the work
 * before that, so a pressed sort order or filter would be highlighted late. A change of scope skips this delay.
 */
export function useDelayedValue<Value>(value: Value, scope: CollectionScope | undefined): Value {
  const [followed, setFollowed] = useState({ value, scope });
  const isBehind = followed.value !== value || followed.scope !== scope;
  useEffect(() => (isBehind ? afterFrame(() => setFollowed({ value, scope })) : undefined), [isBehind, value, scope]);
  return useDeferredValue(followed.scope === scope ? followed.value : value);
}
