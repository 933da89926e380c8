import type { Ref } from 'react';
import { FlatList, StyleSheet, type FlatListProps, type ViewStyle } from 'react-native';

import { browserProps } from '@/platform/browser/browserProps';

import { globalColorsTokens } from '../theme/colors';

type HorizontalScrollBlockProps<Item> = FlatListProps<Item> & { ref?: Ref<FlatList<Item>> };

/** For browsers: a mouse can't drag the row. */
const scrollBar = browserProps({ showsHorizontalScrollIndicator: true });

export const HorizontalScrollBlock = <Item,>({ style, ...rest }: HorizontalScrollBlockProps<Item>) => (
  <FlatList
    horizontal
    // Otherwise the first press on a filtered item only closes the keyboard.
    keyboardShouldPersistTaps="handled"
    showsHorizontalScrollIndicator={false}
    {...scrollBar}
    {...rest}
    style={[styles.row, style]}
  />
);

const styles = StyleSheet.create({
  // For browsers only, so the types lack it.
  row: { scrollbarColor: `${globalColorsTokens.gray[300]} transparent`, scrollbarWidth: 'thin' } as ViewStyle,
});
