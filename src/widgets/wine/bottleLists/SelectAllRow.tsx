import { FormattedMessage } from 'react-intl';

import { CheckboxMark } from '@/design-system/forms/CheckboxMark';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { bottleListMessages } from './bottleListMessages';
import { getBottleRowStyles } from './bottleRowStyles';

type SelectAllRowProps = { areAllSelected: boolean; onPress: () => void };

export function SelectAllRow({ areAllSelected, onPress }: SelectAllRowProps) {
  const styles = getBottleRowStyles(useCustomTheme());
  return (
    <DebouncedPressable
      accessibilityRole="checkbox"
      accessibilityState={{ checked: areAllSelected, selected: areAllSelected }}
      onPress={onPress}
      opacityEffect={false}
      pressedStyle={styles.pressed}
      style={styles.row}
    >
      <CheckboxMark checked={areAllSelected} />
      <Text variant="inputLabel" weight={areAllSelected ? 'bold' : undefined}>
        <FormattedMessage {...(areAllSelected ? bottleListMessages.deselectAll : bottleListMessages.selectAll)} />
      </Text>
    </DebouncedPressable>
  );
}
