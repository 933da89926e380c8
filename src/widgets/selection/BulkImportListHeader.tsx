import { StyleSheet } from 'react-native';
import { FormattedMessage } from 'react-intl';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { Card } from '@/design-system/cards/Card';
import { cardStyles } from '@/design-system/cards/cardStyles';
import { CheckboxMark } from '@/design-system/forms/CheckboxMark';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { listStyles } from '@/design-system/text/listStyles';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { defineMessages } from '@/utils/defineMessages';

import { getBottleRowStyles } from '../wine/bottleLists/bottleRowStyles';

const messages = defineMessages({
  selectAll: { defaultMessage: 'Select All', id: 'kHdqem67' },
  deselectAll: { defaultMessage: 'Deselect All', id: 'ixTlcvST' },
});

type BulkImportListHeaderProps = {
  isChecked: boolean;
  onCheck: () => void;
  /** Without it, nothing is reported: for lists outside of bulk editing. */
  analyticsMeta?: AnalyticsMeta;
  /** Keeps the label "Select All" even when all are selected. */
  keepsText?: boolean;
  /** Aligns the checkbox with those of the cards. */
  isAboveCards?: boolean;
};

/** The row above a list that selects all of its items, or none. */
export function BulkImportListHeader({
  isChecked,
  onCheck,
  analyticsMeta,
  keepsText = false,
  isAboveCards = false,
}: BulkImportListHeaderProps) {
  const styles = getBottleRowStyles(useCustomTheme());
  const { track } = useMixpanel();
  const pathName = useAppPathName();

  const press = () => {
    if (analyticsMeta) {
      track(EVENTS.SELECT_ALL, {
        ...analyticsMeta,
        screen_name: pathName,
        category: CATEGORIES.BULK_ACTION,
        action: ACTIONS.SELECT,
        entity: ENTITY.ALL,
        variant: VARIANT.BULK_EDIT,
        state: isChecked ? 'unselected' : 'selected',
      });
    }
    onCheck();
  };

  const row = (
    <DebouncedPressable
      accessibilityHint={analyticsMeta && 'Select items to edit'}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isChecked, selected: isChecked }}
      onPress={press}
      opacityEffect={false}
      pressedStyle={styles.pressed}
      style={[styles.row, isAboveCards && inCard.row]}
    >
      <CheckboxMark checked={isChecked} />
      <Text variant="inputLabel" weight={isChecked ? 'bold' : undefined}>
        <FormattedMessage {...(isChecked && !keepsText ? messages.deselectAll : messages.selectAll)} />
      </Text>
    </DebouncedPressable>
  );
  if (!isAboveCards) return row;
  return (
    <Card opacityEffect={false} style={[listStyles.topItemCardList, inCard.card]}>
      {row}
    </Card>
  );
}

const inCard = StyleSheet.create({
  card: { padding: 0 },
  row: { borderBottomWidth: 0, paddingLeft: cardStyles.collectionCardPadding.paddingLeft },
});
