import { useIntl } from 'react-intl';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Screen } from '@/analytics/Screen';
import { CATEGORIES, ENTITY } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { containerStyles } from '@/design-system/text/containerStyles';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { defineMessages } from '@/utils/defineMessages';
import { WineContextCard } from '@/widgets/wine/cards/WineContextCard';
import { useWine } from '@/widgets/wine/useWine';
import { WinePlaceholder } from '@/widgets/wine/WinePlaceholder';

import { VintageTabChartContainer } from '../charts/VintageTabChart';
import { useVintages } from './useVintages';

const messages = defineMessages({
  thisVintage: { defaultMessage: 'This Vintage', id: 'KqCemxZ1' },
  otherVintages: { defaultMessage: 'Other Vintages', id: 'uoCg9Htl' },
  failed: { defaultMessage: 'Unable to Retrieve Vintages', id: 'jQleeCoH' },
});

function Comparison({ iWine }: { iWine: number }) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { bottom } = useSafeAreaInsets();
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const { wine, card } = useWine({ iWine });
  const { vintages, isLoading, hasFailed, retry } = useVintages(iWine);

  const openVintage = (other: number) => () => navigateToWineDetails({ iWine: other, shouldPush: true });
  const otherVintages = vintages.filter(({ Vintage }) => Vintage !== card.vintage);

  const heading = (title: string) => (
    <Text accessibilityRole="header" style={styles.heading} variant="headlineSmall">
      {title}
    </Text>
  );

  const renderPlaceholder = () => {
    if (isLoading) return <ActivityIndicator />;
    return hasFailed && <FailedLoad onRetry={retry} size="line" title={formatMessage(messages.failed)} />;
  };

  return (
    <Screen
      analyticsMeta={{
        category: CATEGORIES.WINE_DETAILS,
        entity: ENTITY.SCREEN,
        iWine,
        label: ['Compare Vintage:', wine?.Vintage, wine?.Wine].filter(Boolean).join(' '),
      }}
      route={ROUTES.COMPARE_VINTAGE}
    >
      {card.loadState ? (
        <WinePlaceholder {...card.loadState} />
      ) : (
        <ScrollView contentContainerStyle={{ paddingBottom: bottom }} style={styles.screen}>
          <View style={containerStyles.maxWidthContainer}>
            <VintageTabChartContainer
              containerStyles={styles.chart}
              placeholder={!vintages.length && renderPlaceholder()}
              vintages={vintages}
              wineId={iWine}
            />
            {heading(formatMessage(messages.thisVintage))}
            <WineContextCard
              containerStyle={styles.card}
              imageSize="md"
              imageUri={card.imageUri}
              reviewCount={wine?.ScoreSummary?.CNotes}
              showScoreBadge={!!wine}
              vintage={card.vintage}
              wineName={card.wineName}
              wineScore={wine?.ScoreSummary?.CScore}
            />
            {!hasFailed && heading(formatMessage(messages.otherVintages))}
            {otherVintages.map(({ iWine: other, Vintage, Wine, CScore, CNotes, ImageUrl }) => (
              <WineContextCard
                containerStyle={styles.card}
                imageSize="md"
                imageUri={ImageUrl}
                key={other}
                onPress={openVintage(other)}
                reviewCount={CNotes}
                showScoreBadge
                vintage={Vintage}
                wineName={Wine}
                wineScore={CScore}
              />
            ))}
          </View>
        </ScrollView>
      )}
    </Screen>
  );
}

export const CompareVintage = withRouteParams({ iWine: integer }, ({ iWine }) => (
  <Comparison iWine={iWine} key={iWine} />
));

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.white },
  chart: { marginBottom: 0, marginTop: 20 },
  heading: { paddingHorizontal: spacing.large, paddingVertical: spacing.baseAndAHalf, paddingTop: spacing.larger },
  card: {
    // Aligned with the headings, on tablets too.
    paddingLeft: spacing.large,
    borderBottomWidth: 0,
    borderLeftWidth: 0,
    borderRadius: 0,
    borderRightWidth: 0,
    borderTopWidth: spacing.hairline,
  },
}));
