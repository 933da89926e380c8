import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { withoutUnknownSize } from '@/store/collection/model/bottles/describeSizes';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  selected: { defaultMessage: '{count} bottles selected ({sizes})', id: 'GZnqL1ll' },
});

export function SelectedBottles({ bottles }: { bottles: readonly Bottle[] }) {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const sizes = [...new Set(bottles.flatMap(({ Size }) => Size || []))].join(', ');
  const barcode = bottles[0]?.Barcode;
  const single = barcode ? `${sizes} (${barcode})` : sizes;
  const several = formatMessage(messages.selected, { count: bottles.length, sizes });
  const text = bottles.length === 1 ? single : withoutUnknownSize(several);
  if (!text) return null;
  return (
    <View style={styles.box}>
      <Text>{text}</Text>
    </View>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  box: { backgroundColor: colors.gray[100], borderRadius: roundness, padding: spacing.large },
}));
