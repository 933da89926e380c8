import type { ReactNode } from 'react';
import { View } from 'react-native';

import { themed } from '../../theme/themed';
import { useCustomTheme } from '../../theme/useCustomTheme';
import { ActionMenuItem } from './ActionMenuItem';
import type { ActionMenuItemProps } from './SelectSheetRequest';

type ActionMenuProps = {
  options: readonly ActionMenuItemProps[];
  /** Runs after the item's own `onPress`. */
  onSelect: (item: ActionMenuItemProps) => void;
  headerComponent?: () => ReactNode;
};

export function ActionMenu({ options, onSelect, headerComponent }: ActionMenuProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <>
      {headerComponent && <View style={styles.header}>{headerComponent()}</View>}
      <View style={headerComponent && styles.belowHeader}>
        {options.map((item, index) => (
          <ActionMenuItem
            {...item}
            key={item.label}
            onPress={() => {
              item.onPress?.();
              onSelect(item);
            }}
            style={[item.style, index === options.length - 1 && styles.last]}
          />
        ))}
      </View>
    </>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  header: { borderBottomColor: colors.gray[200], borderBottomWidth: spacing.hairline },
  belowHeader: { paddingHorizontal: spacing.large },
  last: { borderBottomWidth: 0 },
}));
