import { ScrollView } from 'react-native';
import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { ROUTES } from '@/constants/routes';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { defineMessages } from '@/utils/defineMessages';
import { SearchLoading } from '@/widgets/search/SearchLoading';
import { CardList } from '@/widgets/search/results/CardList';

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

export function LabelSearchResultsScreen() {
  const { formatMessage } = useIntl();
  const { height } = useTabBarVisibility();
  const { captures, status, fetchNextPage, onEndReached } = useLabelSearches();

  const failedLoad = (
    <FailedLoad
      message={formatMessage(messages.reason)}
      onRetry={fetchNextPage}
      title={formatMessage(messages.failed)}
    />
  );
  if (!captures.length) {
    if (status === 'idle' || status === 'loading') return <SearchLoading />;
    return <ScrollView>{status === 'failed' ? failedLoad : <NoLabelSearches />}</ScrollView>;
  }
  return (
    <CardList
      contentContainerStyle={{ paddingBottom: height }}
      footer={status === 'failed' ? failedLoad : <PageFooter isLoading={status === 'loading'} />}
      getKey={({ iCapture }) => iCapture}
      onEndReached={onEndReached}
      renderRow={(capture) => <LabelSearchCard item={capture} key={capture.iCapture} />}
      rows={captures}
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
