import { Badge } from '@/design-system/avatars/Badge';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable, type DebouncedPressableProps } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { getRowStyles } from './getRowStyles';

type FilterLinkItemProps = Pick<DebouncedPressableProps, 'onPress' | 'testID'> & {
  label: string;
  badgeText: string;
};

export function FilterLinkItem({ label, badgeText, onPress, testID }: FilterLinkItemProps) {
  const styles = getRowStyles(useCustomTheme());
  return (
    <DebouncedPressable
      accessibilityHint="go to filter options"
      accessibilityRole="link"
      onPress={onPress}
      style={styles.row}
      testID={testID}
    >
      <Text style={styles.label}>{label}</Text>
      {!!badgeText && <Badge variant="secondary">{badgeText}</Badge>}
      <QuorvelIcon name="CaretRight" size={18} />
    </DebouncedPressable>
  );
}
