import { View, type FlatListProps } from 'react-native';

import { HorizontalScrollBlock } from '@/design-system/scaffolding/HorizontalScrollBlock';
import { listStyles } from '@/design-system/text/listStyles';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

const ListEnd = () => <View style={listStyles.horizontalListFooter} />;

function Gap() {
  const { spacing } = useCustomTheme();
  return <View style={{ width: spacing.base }} />;
}

/** A horizontal list of tiles, from edge to edge of its card. */
export const TileRow = <Item,>(props: FlatListProps<Item>) => (
  <HorizontalScrollBlock
    ItemSeparatorComponent={Gap}
    ListFooterComponent={ListEnd}
    style={listStyles.horizontalScrollingTiles}
    {...props}
  />
);
