import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { NON_VINTAGE } from '@/constants/bottles';
import { Chip } from '@/design-system/chips/Chip';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ vintage: { defaultMessage: 'Vintage', id: '0hWrM1Ct' } });

type VintageBadgeProps = {
  /** Without it the chip adds a vintage. */
  text?: string;
  onPress: () => void;
  isSelected?: boolean;
  accessibilityHint?: string;
  testID?: string;
};

export function VintageBadge({
  text,
  onPress,
  isSelected = false,
  accessibilityHint = text ? undefined : 'add vintage',
  testID,
}: VintageBadgeProps) {
  const { formatMessage } = useIntl();
  const { colors } = useCustomTheme();
  const label = text ?? formatMessage(messages.vintage);
  return (
    <Chip
      accessibilityHint={accessibilityHint}
      fontWeight="regular"
      icon={text ? undefined : <QuorvelIcon name="PlusCircle" size={16} style={styles.icon} />}
      id={label}
      label={label}
      onPress={onPress}
      selected={isSelected}
      style={{ alignItems: 'center', borderColor: isSelected ? colors.black : colors.gray[200] }}
      testID={testID}
    />
  );
}

type RenderVintageBadgeProps = {
  vintage: number;
  onPress: () => void;
  isSelected?: boolean;
  testID?: string;
};

export const RenderVintageBadge = ({ vintage, ...rest }: RenderVintageBadgeProps) => (
  <VintageBadge
    {...rest}
    accessibilityHint="go to wine detail for vintage"
    text={vintage === NON_VINTAGE ? 'NV' : String(vintage)}
  />
);

// The line height of the icon is larger than that of the text, and would make this chip taller than the others.
const styles = StyleSheet.create({ icon: { marginVertical: -2 } });
