import { useIntl } from 'react-intl';
import { View } from 'react-native';

import type { Wine } from '@/api/records/wine';
import { ROUTES } from '@/constants/routes';
import { CaretRightButton } from '@/design-system/buttons/CaretRightButton';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { BLANK_LINE } from '@/design-system/text/layout';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ about: { defaultMessage: 'About', id: 'g5pX+amk' } });

function AboutCardField({ label, value }: { label: string; value?: string }) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <View style={styles.field}>
      <Text color={theme.colors.gray[500]} variant="inputLabel">
        {label}
      </Text>
      <Text>{value || BLANK_LINE}</Text>
    </View>
  );
}

/** The field names are also the labels, in every language. */
const FIELDS = ['Producer', 'Varietal', 'Region'] as const;

export function AboutCard({ wine }: { wine: Wine }) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  return (
    <Card>
      <CardTitle title={formatMessage(messages.about)} />
      {FIELDS.map((field, index) => (
        <View key={field} style={index > 0 && styles.rule}>
          <AboutCardField label={field} value={wine[field]} />
        </View>
      ))}
      <CaretRightButton onPress={() => openRoute(ROUTES.ABOUT_THIS_WINE, { wineId: String(wine.iWine) })} />
    </Card>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  field: { gap: spacing.smaller, paddingVertical: spacing.base },
  rule: { borderTopColor: colors.gray[200], borderTopWidth: spacing.hairline },
}));
