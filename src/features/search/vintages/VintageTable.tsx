import type { ComponentProps } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { DataTable } from 'react-native-paper';

import { testVintageTable } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';
import { formatVintage } from '@/utils/texts/formatVintage';

import { TablePagination } from './TablePagination';
import { useVintagePage, VINTAGES_PER_ROW, type VintageEntry } from './useVintagePage';

const messages = defineMessages({
  shown: { id: 'RbNDp7l1', defaultMessage: 'Showing {from}-{to} of {total} vintages' },
});

type VintageTableProps = Omit<ComponentProps<typeof DataTable>, 'children'> & {
  vintages: readonly VintageEntry[];
  onPressVintage?: (vintage: { iWine?: number; Vintage: number }) => void;
  /** Outlined. The table opens on its page. */
  identifiedVintage?: number;
};

export function VintageTable({ vintages, onPressVintage, identifiedVintage, ...rest }: VintageTableProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { page, setPage, numberOfPages, rows, from, to } = useVintagePage(vintages, identifiedVintage);
  const label = formatMessage(messages.shown, { from, to, total: vintages.length });
  return (
    <DataTable testID={testVintageTable} {...rest}>
      {/* Keyed by index, because some wines list a vintage twice. */}
      {rows.map((row, rowIndex) => (
        <View key={rowIndex} style={styles.row}>
          {row.map(({ Id, iWine, Vintage }, index) => (
            <View key={index} style={styles.cell}>
              <Button
                fullwidth
                label={formatVintage(Vintage)}
                mode="outlined"
                onPress={() => onPressVintage?.({ iWine: Id || iWine, Vintage })}
                style={Vintage === identifiedVintage && styles.identified}
                variant="secondary"
              />
            </View>
          ))}
          {Array.from({ length: VINTAGES_PER_ROW - row.length }, (_, index) => (
            <View key={`free ${index}`} style={styles.cell} />
          ))}
        </View>
      ))}
      <TablePagination
        accessibilityLabel={label}
        label={label}
        numberOfPages={numberOfPages}
        onPageChange={setPage}
        page={page}
      />
    </DataTable>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  // Aligns the outer buttons with the content around the table.
  row: { flexDirection: 'row', marginHorizontal: -spacing.smaller },
  cell: { flex: 1, padding: spacing.smaller },
  identified: { borderColor: colors.gray[900], borderWidth: spacing.hairline },
}));
