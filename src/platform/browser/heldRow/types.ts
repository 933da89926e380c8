import type { FlashListRef } from '@shopify/flash-list';
import type { ReactNode, Ref, RefObject } from 'react';

export type HeldRowHandle = {
  /** After the list has scrolled or laid out its rows. */
  follow: () => void;
};

export type HeldRowProps<Row> = {
  ref?: Ref<HeldRowHandle>;
  list: RefObject<FlashListRef<Row> | null>;
  /** Of all rows that can be held, in ascending order. */
  indices: number[];
  renderRow: (index: number) => ReactNode;
  /** The list. */
  children: ReactNode;
};
