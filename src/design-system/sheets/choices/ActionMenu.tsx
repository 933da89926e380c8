import { useRef, type ReactNode } from 'react';
import { View } from 'react-native';

import { themed } from '../../theme/themed';
import { useCustomTheme } from '../../theme/useCustomTheme';
import { ActionMenuItem } from './ActionMenuItem';
import type { ActionMenuItemProps } from './SelectSheetRequest';

type ActionMenuProps = {
  options: readonly ActionMenuItemProps[];
  /** Runs after the item's own `onPress`. */
  onSelect: (item: ActionMenuItemProps) => void;
  /** The sheet closes with the first choice. */
  isForOneChoice?: boolean;
  headerComponent?: () => ReactNode;
};

export function ActionMenu({ options, onSelect, isForOneChoice, headerComponent }: ActionMenuProps) {
  const styles = getStyles(useCustomTheme());
  // While the sheet closes, the second of two quick presses still reaches the menu.
  const isClosed = useRef(false);
  return (
    <>
      {headerComponent && <View style={styles.header}>{headerComponent()}</View>}
      <View style={headerComponent && styles.belowHeader}>
        {options.map((item, index) => (
          <ActionMenuItem
            {...item}
            key={item.label}
            onPress={() => {
              if (isClosed.current) return;
              isClosed.current = !!isForOneChoice;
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
