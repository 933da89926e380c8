import type { Tokens } from 'marked';
import { View } from 'react-native';

import { MarkdownLines } from './MarkdownInline';
import { markdownStyles } from './markdownStyles';

type RowProps = { cells: readonly Tokens.TableCell[]; isHead?: boolean };

const Row = ({ cells, isHead = false }: RowProps) => (
  <View style={[markdownStyles.tableRow, isHead && markdownStyles.tableHead]}>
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
      <Row key={index} cells={cells} />
    ))}
  </View>
);
