import { View } from 'react-native';

import { RESPONSIVE_CONTENT_MAX_WIDTH } from '@/design-system/text/layout';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { BarcodeCallout } from '@/widgets/search/callouts/BarcodeCallout';
import { LabelImageCallout } from '@/widgets/search/callouts/LabelImageCallout';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { selectBarcodeSearchResult, selectLabelSearchResult } from '@/store/collection/cellarSelectors';
import { resetBarcodeSearch, resetLabelSearchResult } from '@/store/collection/cellarSlice';

/** The label or barcode that the camera searched for, with a button that ends the search. */
export function CollectionListCallouts() {
  const styles = getStyles(useCustomTheme());
  const dispatch = useAppDispatch();
  const labelResult = useAppSelector(selectLabelSearchResult);
  const barcodeResult = useAppSelector(selectBarcodeSearchResult);
  if (!labelResult?.captureUrl && !barcodeResult) return null;
  return (
    <View style={styles.box}>
      {!!labelResult?.captureUrl && (
        <LabelImageCallout
          endFlow={() => dispatch(resetLabelSearchResult())}
          imageUri={labelResult.captureUrl}
          labelSearchTerm={labelResult.summary?.searchTerm}
        />
      )}
      {barcodeResult && (
        <BarcodeCallout
          barcode={barcodeResult.Summary.searchTerm ?? ''}
          endFlow={() => dispatch(resetBarcodeSearch())}
        />
      )}
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  box: {
    alignSelf: 'center',
    gap: spacing.base,
    maxWidth: RESPONSIVE_CONTENT_MAX_WIDTH + 2 * spacing.base,
    padding: spacing.base,
    width: '100%',
  },
}));
