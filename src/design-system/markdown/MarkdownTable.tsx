import type { Tokens } from 'marked';
import { View } from 'react-native';

import { MarkdownLines } from './MarkdownInline';
import { markdownStyles } from './markdownStyles';

type RowProps = { cells: readonly Tokens.TableCell[]; isHead?: boolean; isLast?: boolean };

const Row = ({ cells, isHead = false, isLast = false }: RowProps) => (
  <View style={[markdownStyles.tableRow, isHead && markdownStyles.tableHead, isLast && markdownStyles.lastRow]}>
    {cells.map(({ tokens, align }, index) => (
      <View key={index} style={markdownStyles.tableCell}>
        <MarkdownLines style={align && { textAlign: align }} tokens={tokens} />
      </View>
    ))}
  </View>
);

export const MarkdownTable = ({ header, rows }: Tokens.Table) => (
  <View style={markdownStyles.table}>
    <Row cells={header} isHead />
    {rows.map((cells, index) => (
      <Row key={index} cells={cells} isLast={index === rows.length - 1} />
    ))}
  </View>
);
