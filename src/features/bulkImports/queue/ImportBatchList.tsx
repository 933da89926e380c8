import { FlatList, View } from 'react-native';
import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { usePlatformAgnosticRefresh } from '@/design-system/scaffolding/usePlatformAgnosticRefresh';
import { containerStyles, FLEX_STYLE } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { selectImportBatches } from '@/store/bulkImports/bulkImportsSlice';
import { useAppSelector } from '@/store/store';
import type { useLoadOnMount } from '@/store/useLoadOnMount';
import { defineMessages } from '@/utils/defineMessages';

import { ImportBatchItem } from './ImportBatchItem';
import { ImportBatchListEmptyScreen } from './ImportBatchListEmptyScreen';

const messages = defineMessages({ failed: { defaultMessage: 'Unable to Retrieve Imports', id: 'bqoYd1cI' } });

type ImportBatchListProps = ReturnType<typeof useLoadOnMount>;

function NoBatches({ isLoading, hasFailed, retry }: ImportBatchListProps) {
  const { formatMessage } = useIntl();
  if (isLoading) return <LoadingSpinner />;
  if (hasFailed) return <FailedLoad onRetry={retry} title={formatMessage(messages.failed)} />;
  return <ImportBatchListEmptyScreen />;
}

export function ImportBatchList(props: ImportBatchListProps) {
  const styles = getStyles(useCustomTheme());
  const { height } = useTabBarVisibility();
  const { refreshControl } = usePlatformAgnosticRefresh({ onRefresh: props.refresh });
  return (
    <FlatList
      contentContainerStyle={[containerStyles.maxWidthContainer, { paddingBottom: height }]}
      data={useAppSelector(selectImportBatches)}
      keyExtractor={({ ImportBatchId }) => ImportBatchId}
      ListEmptyComponent={<NoBatches {...props} />}
      refreshControl={refreshControl}
      renderItem={({ item }) => (
        <View style={styles.row}>
          <ImportBatchItem {...item} />
        </View>
      )}
      showsVerticalScrollIndicator={false}
      style={FLEX_STYLE}
    />
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  row: { borderBottomColor: colors.outline, borderBottomWidth: spacing.hairline },
}));
