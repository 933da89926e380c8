import type { Tokens } from 'marked';
import { ScrollView, View } from 'react-native';

import { MarkdownLines } from './MarkdownLines';
import { markdownStyles } from './markdownStyles';

const COLUMNS_ON_PHONE = 3;

type RowProps = { cells: readonly Tokens.TableCell[]; isHead?: boolean; isLast?: boolean };

const Row = ({ cells, isHead = false, isLast = false }: RowProps) => (
  <View style={[markdownStyles.tableRow, isHead && markdownStyles.tableHead, isLast && markdownStyles.lastRow]}>
    {cells.map(({ tokens, align }, index) => (
      <View
        key={index}
        style={cells.length > COLUMNS_ON_PHONE ? markdownStyles.wideTableCell : markdownStyles.tableCell}
      >
        <MarkdownLines style={align && { textAlign: align }} tokens={tokens} />
      </View>
    ))}
  </View>
);

export function MarkdownTable({ header, rows }: Tokens.Table) {
  const table = (
    <View style={markdownStyles.table}>
      <Row cells={header} isHead />
      {rows.map((cells, index) => (
        <Row key={index} cells={cells} isLast={index === rows.length - 1} />
      ))}
    </View>
  );
  if (header.length <= COLUMNS_ON_PHONE) return table;
  // Scrolls sideways: squeezed into the width of a phone, words would break.
  return (
    <ScrollView contentContainerStyle={markdownStyles.wideTable} horizontal showsHorizontalScrollIndicator={false}>
      {table}
    </ScrollView>
  );
}
