import { Keyboard, useWindowDimensions, View } from 'react-native';
import { useIntl } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

import { Button } from '../buttons/Button';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

const messages = defineMessages({
  done: { defaultMessage: 'Done', id: 'JXdbo8Vn' },
});

const MAX_LABEL_SCALE = 1.5;

type DoneButtonBarProps = { buttonTitle?: string; onPress?: () => void };

/** The bar above a keyboard that has no key to close it. */
export function DoneButtonBar({ buttonTitle, onPress }: DoneButtonBarProps) {
  const { width } = useWindowDimensions();
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());

  const finish = () => {
    onPress?.();
    Keyboard.dismiss();
  };

  return (
    <View style={[styles.bar, { width }]}>
      <Button
        label={buttonTitle || formatMessage(messages.done)}
        maxFontSizeMultiplier={MAX_LABEL_SCALE}
        mode="text"
        onPress={finish}
        size="md"
      />
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  bar: {
    alignItems: 'flex-end',
    backgroundColor: colors.surface,
    borderTopColor: colors.outline,
    borderTopWidth: spacing.hairline,
  },
}));
