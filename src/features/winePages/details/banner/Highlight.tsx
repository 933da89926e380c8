import { memo } from 'react';
import { useIntl } from 'react-intl';
import { useWindowDimensions, View } from 'react-native';

import type { WineValueEntry } from '@/api/records/wine';
import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useFormatMoney } from '@/localisation/useFormatMoney';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ loading: { defaultMessage: 'Loading...', id: 'gjBiyjsh' } });

/** With less width, the longer caption would break, so the tiles wrap. Scales with the system's font size. */
const MIN_WIDTH = 156;

const useTileWidth = () => ({ width: MIN_WIDTH * useWindowDimensions().fontScale });

type HighlightProps = {
  icon: string;
  text: string | WineValueEntry;
  textSecondary: string;
  loading: boolean;
  onPress: () => void;
  /** Replaces the icon with that of a price. */
  showPriceOnly?: boolean;
};

export const Highlight = memo(function Highlight({
  icon,
  text,
  textSecondary,
  loading,
  onPress,
  showPriceOnly = false,
}: HighlightProps) {
  const theme = useCustomTheme();
  const { gray, rose } = theme.colors;
  const styles = getStyles(theme);
  const width = useTileWidth();
  const formatMoney = useFormatMoney();
  if (loading) return <HighlightLoader />;

  const isMoney = typeof text !== 'string';
  return (
    <DebouncedPressable onPress={onPress} style={[styles.tile, width]}>
      <View style={styles.icon}>
        <QuorvelIcon color={gray[800]} name={showPriceOnly ? 'CurrencyCircleDollar' : icon} size={20} />
      </View>
      <View style={styles.texts}>
        <Text color={gray[900]} style={!isMoney && styles.words} variant="headlineXS">
          {isMoney ? formatMoney(text.Amount, text.Currency) : text}
        </Text>
        <View style={styles.link}>
          <Text color={rose[800]} style={styles.linkText} variant="buttonSmall">
            {textSecondary}
          </Text>
          <QuorvelIcon color={rose[800]} name="CaretRightBold" size={12} />
        </View>
      </View>
    </DebouncedPressable>
  );
});

function HighlightLoader() {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  return (
    <View style={[styles.tile, useTileWidth()]}>
      <View style={styles.icon}>
        <ActivityIndicator />
      </View>
      <Text color={theme.colors.gray[900]} style={styles.texts} variant="headlineXS">
        {formatMessage(messages.loading)}
      </Text>
    </View>
  );
}

const ICON_BOX = 40;
const MIN_TOUCH_HEIGHT = 44;

const getStyles = themed(({ colors, roundness, spacing }) => ({
  tile: {
    alignItems: 'center',
    flexDirection: 'row',
    flexGrow: 1,
    flexShrink: 1,
    gap: spacing.smaller,
    minHeight: MIN_TOUCH_HEIGHT,
  },
  icon: {
    alignItems: 'center',
    backgroundColor: colors.white,
    borderColor: colors.gray[200],
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    height: ICON_BOX,
    justifyContent: 'center',
    width: ICON_BOX,
  },
  texts: { flex: 1 },
  /** Not for amounts, whose currency may be "kr". */
  words: { textTransform: 'capitalize' },
  link: { alignItems: 'center', flexDirection: 'row', gap: spacing.smallest },
  linkText: { flexShrink: 1 },
}));
