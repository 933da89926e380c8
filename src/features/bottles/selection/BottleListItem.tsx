import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { BottleState } from '@/constants/bottles';
import { CheckboxMark } from '@/design-system/forms/CheckboxMark';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { DottedLine } from '@/design-system/text/DottedLine';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { useInternationalizedDate } from '@/store/preferences/useInternationalizedDate';
import { parseCalendarDay } from '@/utils/isoDates';
import { bottleListMessages } from '@/widgets/wine/bottleLists/bottleListMessages';
import { getBottleRowStyles } from '@/widgets/wine/bottleLists/bottleRowStyles';
import { getLocationBinString } from '@/widgets/wine/texts/getLocationBinString';

const BULLET = ' • ';

type ShownBottle = Pick<
  CellarBottle,
  | 'iBottle'
  | 'bottleState'
  | 'barcode'
  | 'size'
  | 'location'
  | 'bin'
  | 'purchaseDate'
  | 'bottleNote'
  | 'consumptionNote'
>;

type BottleListItemProps = {
  bottle: ShownBottle;
  selected?: boolean;
  onSelect: () => void;
  testID?: string;
  /** For lists of bottles in any state. */
  shouldShowBottleStateInfo?: boolean;
};

/** A text and its label for screen readers. */
type Part = { text?: string; label: string };

function useBottleParts(bottle: ShownBottle, shouldShowBottleStateInfo: boolean): { title: Part; details: Part[] } {
  const { formatMessage } = useIntl();
  const purchaseDay = useInternationalizedDate(parseCalendarDay(bottle.purchaseDate));
  const { bottleState, barcode, size } = bottle;
  const isPending = bottleState === BottleState.PENDING;
  const pending = formatMessage(bottleListMessages.pending);
  const place = getLocationBinString([bottle]);

  const placePart = { text: place, label: `located in ${place}` };
  const idPart = { text: barcode, label: `bottle ID ${barcode}` };

  if (shouldShowBottleStateInfo) {
    const isConsumed = bottleState === BottleState.CONSUMED;
    const owned = formatMessage(isConsumed ? bottleListMessages.consumed : bottleListMessages.inMyCellar);
    const state = isPending ? pending : owned;
    const name = formatMessage(bottleListMessages.bottle);
    return {
      title: size ? { text: `${name} (${size})`, label: `size ${size}` } : { text: name, label: name },
      details: [{ text: state, label: `bottle is ${state}` }, placePart, idPart],
    };
  }
  return {
    title: isPending ? { text: pending, label: 'pending bottle' } : placePart,
    details: [
      { text: size, label: `size ${size}` },
      idPart,
      {
        text: purchaseDay && `${formatMessage(bottleListMessages.purchased)} ${purchaseDay}`,
        label: `purchase date ${purchaseDay}`,
      },
    ],
  };
}

export function BottleListItem({
  bottle,
  selected = false,
  onSelect,
  testID,
  shouldShowBottleStateInfo = false,
}: BottleListItemProps) {
  const theme = useCustomTheme();
  const styles = getBottleRowStyles(theme);
  const { title, details } = useBottleParts(bottle, shouldShowBottleStateInfo);
  const shownDetails = details.filter(({ text }) => !!text);
  const note = bottle.consumptionNote || bottle.bottleNote;
  const color = theme.colors.gray[500];

  return (
    <DebouncedPressable
      accessibilityLabel={[title.text && title.label, ...shownDetails.map(({ label }) => label), note]
        .filter(Boolean)
        .join(', ')}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: selected, selected }}
      onPress={onSelect}
      opacityEffect={false}
      pressedStyle={styles.pressed}
      style={styles.row}
      testID={testID}
    >
      <CheckboxMark checked={selected} />
      <View style={styles.column}>
        {!!title.text && (
          <Text variant="inputLabel" weight={selected ? 'bold' : undefined}>
            {title.text}
          </Text>
        )}
        <DottedLine
          color={color}
          dot="•"
          text={shownDetails.map(({ text }) => text).join(BULLET)}
          variant="bodySmall"
        />
        {!!note && (
          <Text color={color} variant="bodyXS">
            {note}
          </Text>
        )}
      </View>
    </DebouncedPressable>
  );
}
