import { View } from 'react-native';
import { FormattedMessage, useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { Button } from '@/design-system/buttons/Button';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import {
  clearResults,
  restartSearch,
  setSearchFromCollectionBarcodeScan,
  setSearchFromLabelImageSearch,
} from '@/store/search/searchSlice';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { selectBarcodeSearchResult, selectLabelSearchResult, selectQuery } from '@/store/collection/cellarSelectors';

const messages = defineMessages({
  title: { defaultMessage: 'Expand your search', id: 'UnqKuC1g' },
  message: { defaultMessage: 'Find over 4.5 million wines on Quorvel.', id: 'Ganxc0ze' },
  search: { defaultMessage: 'Search all wines', id: 'MEMFyy4Z' },
});

/** Offers to repeat the search among all wines, after it found nothing in the collection. */
export function SearchWine() {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const { colors } = theme;
  const styles = getStyles(theme);
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const query = useAppSelector(selectQuery);
  const labelResult = useAppSelector(selectLabelSearchResult);
  const barcodeResult = useAppSelector(selectBarcodeSearchResult);

  const searchAllWines = () => {
    dispatch(clearResults());
    if (labelResult?.iCapture) dispatch(setSearchFromLabelImageSearch(labelResult));
    else if (query) dispatch(restartSearch(query));
    if (barcodeResult) dispatch(setSearchFromCollectionBarcodeScan(barcodeResult));
    openRoute(ROUTES.SEARCH_SCREEN);
  };

  return (
    <View style={styles.column}>
      <Text variant="bodySmall" weight="bold">
        <FormattedMessage {...messages.title} />
      </Text>
      <Text style={styles.message} variant="bodySmall">
        <FormattedMessage {...messages.message} />
      </Text>
      <Button
        buttonColor={colors.white}
        label={formatMessage(messages.search)}
        mode="outlined"
        onPress={searchAllWines}
        size="sm"
        variant="secondary"
      />
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  column: { alignItems: 'center', gap: spacing.smaller, padding: spacing.large },
  message: { marginBottom: spacing.base, textAlign: 'center' },
}));
