import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';

/** A list that is searched anew begins at its top, however far down the member was. */
export function useScrollToTopOnSearch<Row>(query: string) {
  const list = useRef<FlashListRef<Row>>(null);
  useEffect(() => list.current?.scrollToOffset({ animated: false, offset: 0 }), [query]);
  return list;
}
