import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { CATEGORIES } from '@/constants/analytics';
import { BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { ThreeDotsButton } from '@/design-system/pressables/ThreeDotsButton';
import { DottedLine } from '@/design-system/text/DottedLine';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import type { BottleGroup } from '@/store/collection/model/bottles/bottleLines';
import { withoutUnknownSize } from '@/store/collection/model/bottles/describeSizes';
import { selectDefaultCurrencyCode, selectShowPrice } from '@/store/preferences/preferencesSlice';
import { useInternationalizedDate } from '@/store/preferences/useInternationalizedDate';
import { useAppSelector } from '@/store/store';
import { wineStringMessages } from '@/store/wines/model/wineStringMessages';
import { defineMessages } from '@/utils/defineMessages';
import { parseCalendarDay } from '@/utils/isoDates';
import { useBottleItemMenuAction } from '@/widgets/bottles/menu/useBottleItemMenuAction';
import { bottleListMessages } from '@/widgets/wine/bottleLists/bottleListMessages';
import { getLocationBinString } from '@/widgets/wine/texts/getLocationBinString';
import { usePriceValueString } from '@/widgets/wine/texts/wineStrings';

const messages = defineMessages({
  quantityAndSize: {
    defaultMessage: '{bottleQuantity, number} {bottleQuantity, plural, one {Bottle} other {Bottles}} ({bottleSize})',
    id: 'HeEOuOrs',
  },
});

const MENU_LABEL = 'more options';

function useLineParts(line: BottleGroup) {
  const { BottleState: state, quantity, size, price, purchaseDate, locations } = line;
  const { formatMessage } = useIntl();
  const currency = useAppSelector(selectDefaultCurrencyCode);
  const showPrice = useAppSelector(selectShowPrice);
  const priceText = usePriceValueString(showPrice ? price : undefined, line.Currency || currency, 'price');
  const purchaseDay = useInternationalizedDate(parseCalendarDay(purchaseDate));

  const isPending = state === BottleState.PENDING;
  const purchase = purchaseDay && formatMessage(wineStringMessages.purchase, { date: purchaseDay });
  return [
    withoutUnknownSize(formatMessage(messages.quantityAndSize, { bottleQuantity: quantity, bottleSize: size })),
    formatMessage(isPending ? bottleListMessages.pending : bottleListMessages.inStock),
    isPending ? purchase : getLocationBinString(locations),
    priceText,
  ].filter((part) => !!part);
}

/** Similar bottles of a wine, with a menu. The screen must be wrapped in `withConfirmationModal`. */
export function GroupedBottlesItem({ groupedBottles }: { groupedBottles: BottleGroup }) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const parts = useLineParts(groupedBottles);
  const { openActionMenu } = useBottleItemMenuAction({
    iWine: groupedBottles.wineId,
    iBottles: groupedBottles.bottleIds,
    bottleState: (groupedBottles.BottleState as BottleState | undefined) ?? BottleState.IN_MY_CELLAR,
    analyticsMeta: {
      screen_name: ROUTES.WINE_DETAILS_REDESIGN,
      category: CATEGORIES.WINE_DETAILS,
      component_name: 'GroupedBottlesItem',
      label: 'press more options on grouped bottles item',
    },
  });

  return (
    <View style={styles.line}>
      <View style={styles.text}>
        <DottedLine color={theme.colors.gray[500]} dot="•" text={parts.join(' • ')} variant="bodySmall" />
      </View>
      <ThreeDotsButton accessibilityLabel={[MENU_LABEL, ...parts].join(', ')} isTrailing onPress={openActionMenu} />
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  line: { alignItems: 'center', flexDirection: 'row', gap: spacing.base, paddingVertical: spacing.smaller },
  text: { flex: 1 },
}));
