import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';

/** Scrolls the list to the top when the query changes. */
export function useScrollToTopOnSearch<Row>(query: string) {
  const list = useRef<FlashListRef<Row>>(null);
  useEffect(() => list.current?.scrollToOffset({ animated: false, offset: 0 }), [query]);
  return list;
}
