import { memo } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import type { Wine } from '@/api/records/wine';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';
import { formatVintage } from '@/utils/texts/formatVintage';

import { DefinitionSection } from './DefinitionSection';

const messages = defineMessages({
  title: { defaultMessage: 'Wine Details', id: '5xKDl5YW' },
  notAvailable: { defaultMessage: 'n/a', id: 'pFZfPaYq' },
  Vintage: { defaultMessage: 'Vintage', id: '0hWrM1Ct' },
  Type: { defaultMessage: 'Type', id: '+U6ozcnv' },
  Producer: { defaultMessage: 'Producer', id: 'SmAakwYr' },
  Varietal: { defaultMessage: 'Varietal', id: 'M1IMfEZG' },
  Designation: { defaultMessage: 'Designation', id: 'zcYR27s6' },
  Vineyard: { defaultMessage: 'Vineyard', id: 'kvWT4bJk' },
  Country: { defaultMessage: 'Country', id: 'vONi+OMg' },
  Region: { defaultMessage: 'Region', id: 'lnaWo/vC' },
  SubRegion: { defaultMessage: 'Sub Region', id: '7Vz1hXtO' },
  Appellation: { defaultMessage: 'Appellation', id: 'JsV04Jsn' },
});

const FIELDS = [
  'Vintage',
  'Type',
  'Producer',
  'Varietal',
  'Designation',
  'Vineyard',
  'Country',
  'Region',
  'SubRegion',
  'Appellation',
] as const;

/** Rows have a fixed height. */
const MAX_FONT_SCALE = 1.25;

export const WineDetailsSection = memo(function WineDetailsSection({ wine }: { wine?: Wine }) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();

  const getText = (field: (typeof FIELDS)[number]) => {
    if (field === 'Vintage') return formatVintage(wine?.Vintage);
    // Some producers are registered as "Unknown".
    const isUnknown = wine?.[field] === 'Unknown' && field !== 'Producer';
    return isUnknown ? formatMessage(messages.notAvailable) : wine?.[field];
  };

  return (
    <DefinitionSection title={formatMessage(messages.title)}>
      {FIELDS.map((field, index) => (
        <View key={field} style={[styles.row, index < FIELDS.length - 1 && styles.rule]}>
          <Text
            color={theme.colors.gray[500]}
            maxFontSizeMultiplier={MAX_FONT_SCALE}
            numberOfLines={1}
            style={styles.label}
          >
            {formatMessage(messages[field])}
          </Text>
          <Text
            color={theme.colors.gray[900]}
            ellipsizeMode="tail"
            maxFontSizeMultiplier={MAX_FONT_SCALE}
            numberOfLines={1}
            style={styles.value}
          >
            {getText(field)}
          </Text>
        </View>
      ))}
    </DefinitionSection>
  );
});

const getStyles = themed(({ colors, spacing }) => ({
  row: { alignItems: 'center', flexDirection: 'row', height: 40 },
  rule: { borderBottomColor: colors.gray[200], borderBottomWidth: spacing.hairline },
  // Wide enough for the longest label on a narrow phone.
  label: { minWidth: 108, paddingRight: spacing.small, width: '30%' },
  value: { flex: 1 },
}));
