import type { Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

type HorizontalScrollBlockProps<Item> = FlatListProps<Item> & { ref?: Ref<FlatList<Item>> };

export const HorizontalScrollBlock = <Item,>(props: HorizontalScrollBlockProps<Item>) => (
  <FlatList horizontal showsHorizontalScrollIndicator={false} showsVerticalScrollIndicator={false} {...props} />
);
