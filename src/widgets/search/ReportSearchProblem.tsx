import { useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useIntl } from 'react-intl';

import { SearchMethod } from '@/constants/search';
import { Button } from '@/design-system/buttons/Button';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOnPressReport } from '@/navigation/opening/useOnPressReport';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  title: { defaultMessage: "Can't find the right wine?", id: 'qWqI4S7v' },
  reason: { defaultMessage: 'It may not be in our database yet.', id: 'fd2PnO29' },
  request: { defaultMessage: "Send us the details and we'll investigate.", id: 'bSbYxkwH' },
  send: { defaultMessage: 'Send Report', id: 'JFkkk1Se' },
});

export type ReportedSearch = {
  query?: string;
  /** The label photo that was searched with. */
  iCapture?: number;
  /** The scanned code, which is reported instead of the text. */
  barcode?: string;
  method?: SearchMethod;
};

type ReportSearchProblemProps = ReportedSearch & { style?: StyleProp<ViewStyle> };

export function ReportSearchProblem({ query = '', iCapture, barcode, method, style }: ReportSearchProblemProps) {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const { gray } = theme.colors;
  const styles = getStyles(theme);
  const { onPressReport } = useOnPressReport();
  // Keeps the kind of search that led here, even if the member continues with a text search.
  const [type] = useState(method === SearchMethod.UPC ? 'searchBarcode' : iCapture ? 'searchImage' : 'searchText');

  const sendReport = () =>
    onPressReport({
      reportInformation: { type, searchTerm: barcode || query, iCapture },
    });

  return (
    <View style={[styles.block, style]}>
      <Text style={styles.text} variant="bodyMedium" weight="bold">
        {formatMessage(messages.title)}
      </Text>
      <Text color={gray[500]} style={styles.text} variant="bodySmall">
        {formatMessage(messages.reason)}
      </Text>
      <Text color={gray[500]} style={styles.text} variant="bodySmall">
        {formatMessage(messages.request)}
      </Text>
      <Button label={formatMessage(messages.send)} mode="text" onPress={sendReport} size="sm" />
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  block: { alignItems: 'center', gap: spacing.smaller, padding: spacing.large },
  text: { textAlign: 'center' },
}));
