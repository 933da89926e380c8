import { useIntl } from 'react-intl';

import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { getIsTabletDevice } from '@/platform/deviceType';
import { defineMessages } from '@/utils/defineMessages';
import { UNKNOWN_COUNT } from '@/widgets/collection/unknownCount';

const messages = defineMessages({
  count: {
    defaultMessage: '{count, plural, one {{count, number} Bottle} other {{count, number} Bottles}}',
    id: 'WyeooV5X',
  },
});

/** Narrower on tablets, so that enough of the fifth tile is visible to show that the row scrolls. */
const WIDTH = getIsTabletDevice() ? 144 : 160;

type CollectionTileProps = {
  title: string;
  /** `undefined` until it has loaded. */
  count?: number;
  /** "link 2 of 5 to Pending" */
  accessibilityLabel: string;
  onPress: () => void;
};

export function CollectionTile({ title, count, accessibilityLabel, onPress }: CollectionTileProps) {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const shownCount = count === undefined ? UNKNOWN_COUNT : formatMessage(messages.count, { count });
  return (
    <DebouncedPressable
      accessibilityLabel={accessibilityLabel}
      accessibilityValue={{ text: shownCount }}
      onPress={onPress}
      opacityEffect={false}
      pressedStyle={styles.pressed}
      style={styles.tile}
    >
      <Text color={theme.colors.gray[900]} numberOfLines={1} variant="titleSmall" weight="semibold">
        {title}
      </Text>
      <Text color={theme.colors.gray[500]} variant="bodySmall">
        {shownCount}
      </Text>
    </DebouncedPressable>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  tile: {
    backgroundColor: colors.gray[50],
    borderColor: colors.border,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    gap: spacing.smaller,
    // Grows with large texts.
    minWidth: WIDTH,
    padding: spacing.baseAndAHalf,
  },
  pressed: { backgroundColor: colors.gray[200] },
}));
