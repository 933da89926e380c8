import { useIntl } from 'react-intl';
import type { StyleProp, ViewStyle } from 'react-native';

import { testReadMoreButton } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ more: { id: 'gk3x/EDE', defaultMessage: 'more' } });

/** The button at the end of a truncated text. Its touch target includes the area around the word. */
export function ReadMoreButton({ onPress, style }: { onPress: () => void; style?: StyleProp<ViewStyle> }) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  // Non-breaking, because browsers drop an ordinary space at the start.
  const label = `\u00A0${formatMessage(messages.more)}`;
  return (
    <DebouncedPressable
      accessibilityRole={undefined}
      accessible={false}
      onPress={onPress}
      opacityEffect={false}
      style={style}
      tabIndex={-1}
    >
      <Button
        compact
        label={label}
        labelStyle={styles.label}
        mode="text"
        onPress={onPress}
        rippleColor="transparent"
        testID={testReadMoreButton}
        textColor={theme.colors.primary}
      />
    </DebouncedPressable>
  );
}

const getStyles = themed(() => ({ label: { marginHorizontal: 0, marginVertical: 0, padding: 0 } }));
