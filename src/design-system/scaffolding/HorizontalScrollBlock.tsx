import type { Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

import { hasMouse } from '@/platform/mouse';

type HorizontalScrollBlockProps<Item> = FlatListProps<Item> & { ref?: Ref<FlatList<Item>> };

export const HorizontalScrollBlock = <Item,>(props: HorizontalScrollBlockProps<Item>) => (
  <FlatList
    horizontal
    // Else the first press on a vintage that was found only closes the keyboard.
    keyboardShouldPersistTaps="handled"
    showsHorizontalScrollIndicator={hasMouse}
    // React Native Web hides both bars when either is off.
    showsVerticalScrollIndicator={hasMouse}
    {...props}
  />
);
