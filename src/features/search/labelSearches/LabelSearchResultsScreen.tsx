import { FlashList } from '@shopify/flash-list';
import { ScrollView, View } from 'react-native';
import { useIntl } from 'react-intl';

import { ON_END_REACHED_THRESHOLD } from '@/constants/interaction';
import { ROUTES } from '@/constants/routes';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { listStyles } from '@/design-system/text/listStyles';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { defineMessages } from '@/utils/defineMessages';
import { SearchLoading } from '@/widgets/search/SearchLoading';

import { FailedSearch } from '../pages/FailedSearch';
import { PageFooter } from '../pages/PageFooter';
import { LabelSearchCard } from './LabelSearchCard';
import { useLabelSearches } from './useLabelSearches';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to Retrieve Label Searches', id: 'sePJxwq1' },
  reason: { defaultMessage: 'There was an error fetching the label searches.', id: 'tGkx/Pep' },
  none: { defaultMessage: 'No Label Searches', id: 'p50nB3/Y' },
  explanation: {
    defaultMessage: 'Take a photo of a wine label to search for the wine. Your photos will appear here.',
    id: 'f8TSTtZP',
  },
  takePhoto: { defaultMessage: 'Search by Photo', id: 's0Ovhfin' },
});

const Separator = () => <View style={listStyles.cardListSeparator} />;

/** The label photos that the member has searched with, the newest first. */
export function LabelSearchResultsScreen() {
  const { formatMessage } = useIntl();
  const { height } = useTabBarVisibility();
  const { captures, status, fetchNextPage, onEndReached } = useLabelSearches();

  const failure = (
    <FailedSearch
      message={formatMessage(messages.reason)}
      onRetry={fetchNextPage}
      title={formatMessage(messages.failed)}
    />
  );
  if (!captures.length) {
    if (status === 'idle' || status === 'loading') return <SearchLoading />;
    return <ScrollView>{status === 'failed' ? failure : <NoLabelSearches />}</ScrollView>;
  }
  return (
    <FlashList
      bounces={false}
      contentContainerStyle={{ paddingBottom: height }}
      data={captures}
      ItemSeparatorComponent={Separator}
      keyboardDismissMode="on-drag"
      keyExtractor={({ iCapture }) => String(iCapture)}
      ListFooterComponent={status === 'failed' ? failure : <PageFooter isLoading={status === 'loading'} />}
      ListHeaderComponent={<View style={listStyles.topItemCardList} />}
      onEndReached={onEndReached}
      onEndReachedThreshold={ON_END_REACHED_THRESHOLD}
      renderItem={({ item }) => <LabelSearchCard item={item} key={item.iCapture} />}
      showsVerticalScrollIndicator={false}
    />
  );
}

function NoLabelSearches() {
  const { formatMessage } = useIntl();
  const { colors } = useCustomTheme();
  const openRoute = useOpenRoute();
  return (
    <EmptyScreen
      buttons={
        <EmptyScreenButton
          label={formatMessage(messages.takePhoto)}
          onPress={() => openRoute(ROUTES.SEARCH_CAMERA, { isCellarScope: 'false' })}
        />
      }
      icon="Camera"
      iconColor={colors.gray[900]}
      message={formatMessage(messages.explanation)}
      title={formatMessage(messages.none)}
    />
  );
}
