import { memo } from 'react';
import { View } from 'react-native';

import { CATEGORIES } from '@/constants/analytics';
import { BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { CheckboxMark } from '@/design-system/forms/CheckboxMark';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { ThreeDotsButton } from '@/design-system/pressables/ThreeDotsButton';
import { containerStyles } from '@/design-system/text/containerStyles';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { useBottleItemMenuAction } from '@/widgets/bottles/menu/useBottleItemMenuAction';
import { useBulkEditMode } from '@/widgets/selection/BulkEditModeProvider';
import { WineContextCard } from '@/widgets/wine/cards/WineContextCard';
import { useBottleDataText, useBottleTitleText, type BottleTextFields } from '@/widgets/wine/texts/bottleTexts';
import { useWine } from '@/widgets/wine/useWine';

const MENU_LABEL = 'more options';

const getTextFields = (bottle: Bottle): BottleTextFields => ({
  bottleState: bottle.BottleState,
  iBottle: bottle.iBottle,
  price: bottle.Price,
  priceCurrency: bottle.Currency,
  purchaseDate: bottle.PurchaseDate,
  deliveryDate: bottle.DeliveryDate,
  storeName: bottle.StoreName,
  revenue: bottle.ConsumptionRevenue,
  revenueCurrency: bottle.ConsumptionRevenueCurrency,
});

function getNote({ BottleState: state, BottleNote, PurchaseNote, ConsumptionNote }: Bottle) {
  if (state === BottleState.IN_MY_CELLAR) return BottleNote;
  return state === BottleState.PENDING ? PurchaseNote : ConsumptionNote;
}

function BottleOfMenu({ bottle }: { bottle: Bottle }) {
  const styles = getStyles(useCustomTheme());
  const { wine, imageUri } = useWine({ iWine: bottle.iWine });
  return (
    <WineContextCard
      {...getTextFields(bottle)}
      bottleSize={bottle.Size}
      containerStyle={styles.menuHeader}
      imageUri={imageUri}
      vintage={wine?.Vintage}
      wineName={wine?.Wine}
    />
  );
}

function BottleMenuButton({ bottle }: { bottle: Bottle }) {
  const styles = getStyles(useCustomTheme());
  const { openActionMenu } = useBottleItemMenuAction({
    bottleState: bottle.BottleState as BottleState,
    iBottles: [bottle.iBottle],
    iWine: bottle.iWine,
    hasAddReviewOption: true,
    headerComponent: () => <BottleOfMenu bottle={bottle} />,
    analyticsMeta: {
      screen_name: ROUTES.YOUR_BOTTLES,
      category: CATEGORIES.MY_BOTTLES,
      component_name: 'BottleListItem',
      label: 'press more options on bottle list item',
    },
  });
  return (
    <ThreeDotsButton
      accessibilityLabel={[MENU_LABEL, bottle.iBottle].join(' ')}
      onPress={openActionMenu}
      style={styles.menu}
    />
  );
}

function BottleTexts({ bottle, isSelected }: { bottle: Bottle; isSelected: boolean }) {
  const theme = useCustomTheme();
  const { gray } = theme.colors;
  const styles = getStyles(theme);
  // A bottle in stock may have no location.
  const title = useBottleTitleText(bottle)?.trim();
  const data = useBottleDataText({ ...getTextFields(bottle), size: bottle.Size });
  const note = getNote(bottle);
  return (
    <View style={styles.texts}>
      {!!title && <Text weight={isSelected ? 'semibold' : 'regular'}>{title}</Text>}
      {!!data && (
        <Text color={gray[500]} variant="bodySmall">
          {data}
        </Text>
      )}
      {!!note && (
        <Text color={gray[500]} variant="bodySmall">
          {note}
        </Text>
      )}
    </View>
  );
}

type YourBottlesListItemProps = {
  bottle: Bottle;
  isEditItemSelected: boolean;
  onEditItemPress: (iBottle: string) => void;
};

/** Memoized, so that selecting one bottle doesn't re-render all others. */
export const YourBottlesListItem = memo(function YourBottlesListItem({
  bottle,
  isEditItemSelected,
  onEditItemPress,
}: YourBottlesListItemProps) {
  const styles = getStyles(useCustomTheme());
  const openRoute = useOpenRoute();
  const { isEditing = false } = useBulkEditMode();
  const { iBottle, iWine } = bottle;
  const press = () => {
    if (isEditing) onEditItemPress(String(iBottle));
    else openRoute(ROUTES.BOTTLE_DETAILS_REDESIGN, { wineId: String(iWine), bottleIds: String(iBottle) });
  };

  return (
    <View style={[containerStyles.maxWidthContainer, styles.row]}>
      <DebouncedPressable
        {...(isEditing && { accessibilityRole: 'checkbox', accessibilityState: { checked: isEditItemSelected } })}
        onPress={press}
        opacityEffect={false}
        pressedStyle={styles.pressed}
        style={styles.bottle}
      >
        {isEditing && <CheckboxMark checked={isEditItemSelected} />}
        <BottleTexts bottle={bottle} isSelected={isEditing && isEditItemSelected} />
      </DebouncedPressable>
      {!isEditing && <BottleMenuButton bottle={bottle} />}
    </View>
  );
});

const getStyles = themed(({ colors, spacing }) => ({
  row: {
    alignItems: 'center',
    backgroundColor: colors.white,
    borderBottomColor: colors.gray[200],
    borderBottomWidth: spacing.hairline,
    flexDirection: 'row',
  },
  bottle: {
    alignItems: 'center',
    flex: 1,
    flexDirection: 'row',
    gap: spacing.baseAndAHalf,
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.baseAndAHalf,
  },
  pressed: { backgroundColor: colors.gray[200] },
  texts: { flex: 1, gap: spacing.smallest },
  menu: { marginRight: spacing.base },
  menuHeader: { borderBottomWidth: 0 },
}));
