import { FormattedMessage, useIntl } from 'react-intl';

import type { BulkImport } from '@/api/records/bulkImport';
import { CONTAINER_NAME } from '@/constants/analytics';
import { Banner } from '@/design-system/callouts/Banner';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { CardSeparator } from '@/design-system/cards/CardSeparator';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { RowList } from '@/design-system/lists/RowList';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { containerStyles } from '@/design-system/text/containerStyles';
import { listStyles } from '@/design-system/text/listStyles';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { isMappedImport, isUnmappedImport } from '@/store/bulkImports/model/importLines';
import { defineMessages } from '@/utils/defineMessages';
import { useBulkEditMode } from '@/widgets/selection/BulkEditModeProvider';
import { BulkImportListHeader } from '@/widgets/selection/BulkImportListHeader';
import type { useSelectableList } from '@/widgets/selection/useSelectableList';

import { ImportWineCard } from './ImportWineCard';
import { useIdentifyWine } from './useIdentifyWine';

const messages = defineMessages({
  notAdded: { defaultMessage: 'Unidentified wines won’t be added to your collection.', id: 'PWQi/iS2' },
  emptyTitle: { defaultMessage: 'No Imports Remaining', id: 'kG/PkgiR' },
  emptyMessage: { defaultMessage: 'All items for this batch have been imported.', id: 'Gj9dAuS2' },
});

const analyticsMeta = { container_name: CONTAINER_NAME.BULK_IMPORTS_QUEUE };

function UnidentifiedWarning() {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <Banner variant="warning" visible>
      <FlexRow style={[containerStyles.maxWidthContainer, styles.warning]}>
        <QuorvelIcon accessible={false} color={theme.colors.primary} name="Warning" size={20} />
        <Text color={theme.colors.primary} style={styles.warningText} variant="bodySmall">
          <FormattedMessage {...messages.notAdded} />
        </Text>
      </FlexRow>
    </Banner>
  );
}

function NoImports() {
  const { formatMessage } = useIntl();
  return (
    <EmptyScreen
      icon="Receipt"
      message={formatMessage(messages.emptyMessage)}
      title={formatMessage(messages.emptyTitle)}
    />
  );
}

type BulkImportListProps = ReturnType<typeof useSelectableList<number>> & {
  bulkImports: readonly BulkImport[];
  onEditImport?: (bulkImport: BulkImport) => void;
};

export function BulkImportList({
  bulkImports,
  selected,
  hasSelectedAll,
  handleToggleItem,
  handleToggleAll,
  onEditImport,
}: BulkImportListProps) {
  const { isEditing } = useBulkEditMode();
  const { identify, pendingIds } = useIdentifyWine();
  return (
    <RowList
      data={bulkImports}
      // Includes the first row's id: a row that moves up to the top has to re-render for its `style`.
      extraData={[selected, pendingIds, bulkImports[0]?.iBulkImport, onEditImport]}
      ItemSeparatorComponent={CardSeparator}
      keyExtractor={({ iBulkImport }) => String(iBulkImport)}
      ListEmptyComponent={NoImports}
      ListHeaderComponent={
        <>
          {bulkImports.some(isUnmappedImport) && <UnidentifiedWarning />}
          {isEditing && bulkImports.some(isMappedImport) && (
            <BulkImportListHeader
              isAboveCards
              analyticsMeta={analyticsMeta}
              isChecked={hasSelectedAll}
              onCheck={() => handleToggleAll()}
            />
          )}
        </>
      }
      renderItem={({ item, index }) => (
        <ImportWineCard
          bulkImport={item}
          isMapping={pendingIds.includes(item.iBulkImport)}
          isSelected={selected.has(item.iBulkImport)}
          onIdentify={identify}
          onPress={onEditImport}
          onSelect={handleToggleItem}
          style={index === 0 && listStyles.topItemCardList}
        />
      )}
    />
  );
}

const getStyles = themed(({ spacing }) => ({
  warning: { gap: spacing.base },
  warningText: { flexShrink: 1 },
}));
