import type { StyleProp, ViewStyle } from 'react-native';
import { useIntl } from 'react-intl';

import { CellarPriceDisplayMode } from '@/constants/preferences';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { useSelectSheet } from '@/design-system/sheets/choices/useSelectSheet';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { currencyCodeToSymbol } from '@/localisation/currencyCodeToSymbol';
import { getFormattedCurrency } from '@/localisation/getFormattedCurrency';
import { selectCellarPriceDisplayMode, setCellarPriceDisplayMode } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { selectAmountsCurrency, selectBottlesStatus } from '@/store/collection/cellarSelectors';

const messages = defineMessages({
  value: { defaultMessage: 'Value', id: 'GufXy52F' },
  cost: { defaultMessage: 'Cost', id: 'fBG/GeW9' },
  showValue: { defaultMessage: 'Show Value', id: '9JDylqwW' },
  showCost: { defaultMessage: 'Show Cost', id: 'anUY0Mxn' },
  hideData: { defaultMessage: 'Hide Data', id: 'zTNtZfmk' },
});

type CellarValueProps = { value?: number; price?: number; style?: StyleProp<ViewStyle> };

/** Value or cost of the listed bottles. A press opens a menu that switches between them or hides the amount. */
export function CellarValue({ value = 0, price = 0, style }: CellarValueProps) {
  const { formatMessage, locale } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const dispatch = useAppDispatch();
  const isLoaded = useAppSelector(selectBottlesStatus) === 'succeeded';
  const mode = useAppSelector(selectCellarPriceDisplayMode);
  const currencyCode = useAppSelector(selectAmountsCurrency);

  const format = (amount: number, length: 'short' | 'long') =>
    getFormattedCurrency({ value: amount, locale, currencyCode, format: length });

  const getText = () => {
    if (mode === CellarPriceDisplayMode.HIDDEN) return `${currencyCodeToSymbol[currencyCode] ?? '$'}*,*** `;
    if (mode === CellarPriceDisplayMode.VALUE) return `${format(value, 'short')} ${formatMessage(messages.value)}`;
    return `${format(price, 'short')} ${formatMessage(messages.cost)}`;
  };

  const withAmount = (label: string, amount: number) => `${label} (${format(amount, 'long')})`;
  const { open } = useSelectSheet<CellarPriceDisplayMode>({
    selectedValue: mode,
    options: [
      { value: CellarPriceDisplayMode.VALUE, label: withAmount(formatMessage(messages.showValue), value) },
      { value: CellarPriceDisplayMode.COST, label: withAmount(formatMessage(messages.showCost), price) },
      { value: CellarPriceDisplayMode.HIDDEN, label: formatMessage(messages.hideData) },
    ],
    onSelect: (option) => dispatch(setCellarPriceDisplayMode(option.value)),
  });

  if (!isLoaded) return null;
  return (
    <DebouncedPressable
      accessibilityHint="shows cellar value"
      debounceTimeMs={1}
      onPress={open}
      style={[styles.button, style]}
    >
      <Text variant="bodySmall" weight="medium">
        {getText()}
      </Text>
      <QuorvelIcon name="CaretDown" size={16} />
    </DebouncedPressable>
  );
}

const getStyles = themed(({ spacing }) => ({
  // Keeps the focus outline off the figures.
  button: { alignItems: 'center', flexDirection: 'row', gap: spacing.smaller, outlineOffset: 2 },
}));
