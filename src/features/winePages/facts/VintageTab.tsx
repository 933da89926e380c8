import { use, useState } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { Button } from '@/design-system/buttons/Button';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { TabsContext } from '@/design-system/tabs/TabsContext';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { defineMessages } from '@/utils/defineMessages';
import { WineData } from '@/widgets/wine/cards/WineData';
import { useAddNewVintage } from '@/widgets/wine/useAddNewVintage';

import { getVintagePoints } from '../charts/vintageChart';
import { VintageTabChartContainer } from '../charts/VintageTabChart';
import { useVintages } from './useVintages';

const messages = defineMessages({
  none: { defaultMessage: "There's no vintage data available for this wine", id: 'Y0apt+Vp' },
  failed: { defaultMessage: 'Unable to Retrieve Vintages', id: 'jQleeCoH' },
  compare: { defaultMessage: 'Compare Vintages', id: 'cZUkFPk+' },
  addVintage: { defaultMessage: 'Vintage', id: '0hWrM1Ct' },
});

/** Index of this tab on the wine's page. */
const TAB_INDEX = 2;

function VintagesOfWine({ wineId }: { wineId: number }) {
  const styles = getStyles(useCustomTheme());
  const inset = useColumnInset();
  const { formatMessage } = useIntl();
  const { currentIndex } = use(TabsContext);
  const addNewVintage = useAddNewVintage();
  const { vintages, isLoading, hasFailed, retry } = useVintages(wineId, { shouldAlwaysFetch: true });

  // Lazy: the long list is rendered once its tab is opened, and then stays mounted.
  const [isListShown, setIsListShown] = useState(false);
  if (currentIndex === TAB_INDEX && !isListShown) setIsListShown(true);

  if (isLoading) return <LoadingSpinner />;
  if (!vintages.length) {
    return hasFailed ? (
      <FailedLoad onRetry={retry} title={formatMessage(messages.failed)} />
    ) : (
      <View style={styles.none}>
        <Text style={styles.noneText}>{formatMessage(messages.none)}</Text>
      </View>
    );
  }

  return (
    <View testID="vintage-tab-content">
      {getVintagePoints(vintages, wineId) && (
        <View style={[styles.comparison, inset]}>
          <Text accessibilityRole="header" style={styles.title} variant="headlineLarge">
            {formatMessage(messages.compare)}
          </Text>
          <VintageTabChartContainer containerStyles={styles.chart} vintages={vintages} wineId={wineId} />
        </View>
      )}
      {isListShown &&
        vintages.map(({ iWine, ImageUrl, CNotes, CScore, MasterVarietal, Vintage, Wine }) => (
          <WineData
            iWine={iWine}
            imageUri={ImageUrl}
            key={iWine}
            pressable
            reviewCount={CNotes}
            score={CScore}
            style={styles.vintage}
            varietal={MasterVarietal}
            vintage={Vintage}
            wineName={Wine}
          />
        ))}
      <Button
        icon="PlusCircle"
        label={formatMessage(messages.addVintage)}
        mode="text"
        onPress={() => addNewVintage(wineId)}
        style={styles.add}
      />
    </View>
  );
}

export const VintageTab = withRouteParams({ wineId: integer }, ({ wineId }) => (
  <VintagesOfWine key={wineId} wineId={wineId} />
));

const getStyles = themed(({ spacing }) => ({
  none: { alignItems: 'center', height: 400, justifyContent: 'center', padding: spacing.large },
  noneText: { textAlign: 'center' },
  comparison: { marginBottom: 32 },
  title: { paddingTop: spacing.larger },
  chart: { alignItems: 'center', marginHorizontal: 0 },
  vintage: { marginVertical: spacing.smaller },
  add: { alignSelf: 'center', marginVertical: spacing.large },
}));
