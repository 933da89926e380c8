import { useIntl } from 'react-intl';
import { View } from 'react-native';

import type { WinePurchase } from '@/api/records/purchase';
import { ROUTES } from '@/constants/routes';
import { testNavigateToPurchaseButton } from '@/constants/testIds';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { withoutUnknownSize } from '@/store/collection/model/bottles/describeSizes';
import { selectShowPrice } from '@/store/preferences/preferencesSlice';
import { useInternationalizedDate } from '@/store/preferences/useInternationalizedDate';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { parseCalendarDay } from '@/utils/isoDates';

import { useFormatCost } from '../useFormatCost';

const messages = defineMessages({
  purchasedOn: { defaultMessage: 'Purchased on {date}', id: 'I2APtt+j' },
  purchased: { defaultMessage: 'Purchased', id: 'QsDWerDp' },
  bottlesPurchasedOn: {
    defaultMessage:
      '{PurchaseQuantity, number} {PurchaseQuantity, plural, one {bottle} other {bottles}} ({Size}) purchased on {date}',
    id: 'Mdvqj6qV',
  },
  bottlesPurchased: {
    defaultMessage:
      '{PurchaseQuantity, number} {PurchaseQuantity, plural, one {bottle} other {bottles}} ({Size}) purchased',
    id: 'R8fOCegy',
  },
  pendingDelivery: { defaultMessage: 'pending delivery', id: 'j90Lpd0k' },
  deliveredOn: { defaultMessage: ', delivered on {date}', id: 'RRDFSpvY' },
  from: {
    defaultMessage: '{showPrice, select, true {from {StoreName} for {cost} per bottle} other {from {StoreName}}}',
    id: 'gmdXLx8o',
  },
});

function usePurchaseTexts({ PurchaseDate, DeliveryDate, StoreName, ...purchase }: WinePurchase) {
  const { formatMessage } = useIntl();
  const formatCost = useFormatCost();
  const showPrice = useAppSelector(selectShowPrice);
  const date = useInternationalizedDate(parseCalendarDay(PurchaseDate));
  const deliveryDate = useInternationalizedDate(parseCalendarDay(DeliveryDate));
  const cost = formatCost(purchase);

  const quantity = { PurchaseQuantity: purchase.PurchaseQuantity, Size: purchase.Size, date };
  let delivery = '';
  if (purchase.Pending) delivery = ` ${formatMessage(messages.pendingDelivery)}`;
  else if (deliveryDate && deliveryDate !== date) {
    delivery = formatMessage(messages.deliveredOn, { date: deliveryDate });
  }
  const summary = [
    withoutUnknownSize(formatMessage(date ? messages.bottlesPurchasedOn : messages.bottlesPurchased, quantity)),
    delivery,
    StoreName && cost && ` ${formatMessage(messages.from, { showPrice, StoreName, cost })}`,
    '.',
    purchase.PurchaseNote && `\n${purchase.PurchaseNote}`,
  ];
  return {
    title: formatMessage(date ? messages.purchasedOn : messages.purchased, { date }),
    summary: summary.filter(Boolean).join(''),
  };
}

export function BottleListSectionHeader({ purchase }: { purchase: WinePurchase }) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const openRoute = useOpenRoute();
  const { title, summary } = usePurchaseTexts(purchase);

  const editPurchase = () => {
    // In browsers the purchase is part of the URL, which many bottles would make too long for servers.
    const { Bottles, ...ownFields } = purchase;
    openRoute(ROUTES.EDIT_PURCHASE, { wineId: String(purchase.iWine), purchase: JSON.stringify(ownFields) });
  };

  return (
    <DebouncedPressable
      accessibilityHint="go to edit purchase"
      onPress={editPurchase}
      opacityEffect={false}
      pressedStyle={styles.pressed}
      style={styles.header}
      testID={testNavigateToPurchaseButton}
    >
      <View style={styles.texts}>
        <Text color={theme.colors.gray[900]} variant="titleSmall">
          {title}
        </Text>
        <Text color={theme.colors.gray[500]} variant="bodySmall">
          {summary}
        </Text>
      </View>
      <QuorvelIcon color={theme.colors.gray[700]} name="CaretRight" size={16} />
    </DebouncedPressable>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  header: {
    alignItems: 'center',
    backgroundColor: colors.gray[50],
    borderBottomColor: colors.gray[200],
    borderBottomWidth: spacing.hairline,
    flexDirection: 'row',
    gap: spacing.baseAndAHalf,
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.baseAndAHalf,
  },
  pressed: { backgroundColor: colors.gray[200] },
  texts: { flex: 1, gap: spacing.smallest },
}));
