/*
 * Stacks the blocks of one filter in a column, each built by `FilterBlockFactory` for the same
 * scope. `filterKey` is the React key, so it must be unique within `blocks`.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import type { FilterBlock } from '@/store/collection/model/filters/filterConfig';
import type { CollectionScope } from '@/store/collection/model/scopes';

import { FilterBlockFactory } from './FilterBlockFactory';

type FilterBlockComponentProps = {
  blocks: readonly FilterBlock[];
  scope: CollectionScope;
  /**
   * May be `false`, as the sheet passes for ranges. A `paddingBottom` in it replaces the column's
   * padding on that side only.
   */
  style?: StyleProp<ViewStyle>;
};

export function FilterBlockComponent({ blocks, scope, style }: FilterBlockComponentProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <View style={[styles.column, style]}>
      {blocks.map((block) => (
        <FilterBlockFactory key={block.filterKey} {...block} scope={scope} />
      ))}
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  column: { alignItems: 'flex-start', gap: spacing.base, padding: spacing.large },
}));
