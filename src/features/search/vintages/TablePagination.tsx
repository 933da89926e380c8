import { View, type ViewProps } from 'react-native';

import { IconButton } from '@/design-system/pressables/IconButton';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

const CONTAINER_LABEL = 'pagination-container';
const BACK_LABEL = 'Go back one page';
const NEXT_LABEL = 'Go to next page';

type TablePaginationProps = ViewProps & {
  label: string;
  accessibilityLabel?: string;
  /** Counted from 0. */
  page: number;
  numberOfPages: number;
  onPageChange: (page: number) => void;
};

export function TablePagination({
  label,
  accessibilityLabel = 'label',
  page,
  numberOfPages,
  onPageChange,
  style,
  ...rest
}: TablePaginationProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <View {...rest} accessibilityLabel={CONTAINER_LABEL} style={[styles.row, style]}>
      <IconButton
        accessibilityLabel={BACK_LABEL}
        contained
        disabled={page === 0}
        name="CaretLeft"
        onPress={() => onPageChange(page - 1)}
      />
      <Text
        accessibilityLabel={accessibilityLabel}
        color={theme.colors.gray[800]}
        numberOfLines={3}
        style={styles.label}
        variant="inputLabel"
      >
        {label}
      </Text>
      <IconButton
        accessibilityLabel={NEXT_LABEL}
        contained
        disabled={page >= numberOfPages - 1}
        name="CaretRight"
        onPress={() => onPageChange(page + 1)}
      />
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: spacing.base,
    justifyContent: 'space-between',
    paddingVertical: spacing.base,
  },
  label: { flexShrink: 1, textAlign: 'center' },
}));
