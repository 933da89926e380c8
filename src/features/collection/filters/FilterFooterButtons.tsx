/*
 * Renders the clear and results buttons that the footers of the filter sheets share. The caller
 * decides what clearing means and which event is sent; the count, its label and the navigation
 * live here. The buttons come in a fragment, so the footer around them lays them out.
 */
import { StyleSheet } from 'react-native';
import { useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { testFooterPrimaryButton, testFooterSecondaryButton } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { selectBottlesStatus } from '@/store/collection/cellarSelectors';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { countWines } from '@/store/collection/model/wines/countWines';

import { useFilteredBottles } from '../FilteredBottlesProvider';

const messages = defineMessages({
  results: { defaultMessage: 'See {count, plural, =0 {0 Results} =1 {1 Result} other {# Results}}', id: 'Td7LsZz5' },
  unknownResults: { defaultMessage: 'See Results', id: 'n/NkdwWR' },
});

type FilterFooterButtonsProps = {
  clearLabel: string;
  onClear: () => void;
  /** Receives the button's label, just before the sheet closes. */
  onSeeResults: (label: string) => void;
};

export function FilterFooterButtons({ clearLabel, onClear, onSeeResults }: FilterFooterButtonsProps) {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  // Any other status, a failed load included, gives the label without a number, so missing data
  // isn't presented as "See 0 Results".
  const isLoaded = useAppSelector(selectBottlesStatus) === 'succeeded';
  // Counts wines, not bottles: two bottles of one wine give "See 1 Result".
  const count = countWines(useFilteredBottles().bottles);
  const label = isLoaded ? formatMessage(messages.results, { count }) : formatMessage(messages.unknownResults);
  return (
    <>
      <Button label={clearLabel} mode="text" onPress={onClear} testID={testFooterSecondaryButton} />
      <Button
        label={label}
        onPress={() => {
          // The same text that is on the button, with the count of this render.
          onSeeResults(label);
          // The list is behind the sheet, or not open yet after a page reload.
          openRoute(ROUTES.CELLAR_SCOPE);
        }}
        style={styles.primary}
        testID={testFooterPrimaryButton}
      />
    </>
  );
}

// Large text needs more width.
const styles = StyleSheet.create({ primary: { flexShrink: 1, minWidth: '50%' } });
