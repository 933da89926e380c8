import { Keyboard, View } from 'react-native';
import { useIntl } from 'react-intl';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { Button } from '@/design-system/buttons/Button';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { defineMessages } from '@/utils/defineMessages';
import type { ActionSearchFlow } from '@/widgets/search/actionSearches/actionSearchFlows';

const messages = defineMessages({
  label: { defaultMessage: 'Label Search', id: '+EESFdnO' },
  barcode: { defaultMessage: 'Barcode Scan', id: 'pWCLSQMy' },
});

/** With larger text the longest word doesn't fit half the width of the smallest phones. */
const TEXT_SCALE = 1.5;

type SearchInputAccessoryProps = { onPressLabelSearch: () => void; onPressBarcodeSearch: () => void };

function SearchInputAccessory({ onPressLabelSearch, onPressBarcodeSearch }: SearchInputAccessoryProps) {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());

  const renderButton = (label: string, icon: string, open: () => void) => (
    <Button
      icon={icon}
      iconSize={20}
      label={label}
      labelStyle={styles.label}
      maxFontSizeMultiplier={TEXT_SCALE}
      mode="outlined"
      onPress={() => {
        open();
        Keyboard.dismiss();
      }}
      size="md"
      style={styles.button}
    />
  );

  return (
    <View style={styles.bar}>
      {renderButton(formatMessage(messages.label), 'Camera', onPressLabelSearch)}
      {renderButton(formatMessage(messages.barcode), 'Barcode', onPressBarcodeSearch)}
    </View>
  );
}

type BarcodeLabelSearchButtonsProps = { flow: ActionSearchFlow; analyticsMeta: AnalyticsMeta };

export function BarcodeLabelSearchButtons({ flow, analyticsMeta }: BarcodeLabelSearchButtonsProps) {
  const { track } = useMixpanel();
  const openRoute = useOpenRoute();
  const openCamera = (initialSearchCameraMode: 'label' | 'barcode') =>
    openRoute(ROUTES.ACTION_SEARCH_CAMERA, { initialSearchCameraMode, flow });

  const searchByLabel = () => {
    const event = { entity: ENTITY.LABEL_SEARCH, label: 'Search by Label', ...analyticsMeta };
    track(EVENTS.PRESS_LABEL_SEARCH_SEGMENTED_CONTROL, event);
    openCamera('label');
  };
  const searchByBarcode = () => {
    const event = { entity: ENTITY.BARCODE_SEARCH, label: 'Search by Barcode', ...analyticsMeta };
    track(EVENTS.PRESS_BARCODE_SEARCH_SEGMENTED_CONTROL, event);
    openCamera('barcode');
  };

  return <SearchInputAccessory onPressBarcodeSearch={searchByBarcode} onPressLabelSearch={searchByLabel} />;
}

const getStyles = themed(({ colors, spacing }) => ({
  bar: {
    backgroundColor: colors.white,
    borderTopColor: colors.outline,
    borderTopWidth: spacing.hairline,
    flexDirection: 'row',
    gap: spacing.base,
    padding: spacing.base,
  },
  button: { flex: 1 },
  // Fits both labels on the smallest phones.
  label: { marginRight: spacing.base },
}));
