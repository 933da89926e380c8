import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { useWindowDimensions, View } from 'react-native';

import { ROUTES } from '@/constants/routes';
import { CaretRightButton } from '@/design-system/buttons/CaretRightButton';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useAppSelector } from '@/store/store';
import { selectVintages } from '@/store/wines/winesSlice';
import { defineMessages } from '@/utils/defineMessages';

import { getVintagePoints } from '../charts/vintageChart';
import { VintageTabChart } from '../charts/VintageTabChart';

const messages = defineMessages({
  title: { defaultMessage: 'Compare Vintage', id: 'w0EDqT1T' },
  discover: { defaultMessage: 'Discover other vintages for this selection.', id: 'p59JOoOp' },
});

type CompareVintageCardProps = {
  wineId: number;
  hasVintageChartPoints: boolean;
  setHasVintageChartPoints: (hasPoints: boolean) => void;
};

export function CompareVintageCard({
  wineId,
  hasVintageChartPoints,
  setHasVintageChartPoints,
}: CompareVintageCardProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const window = useWindowDimensions();
  const [boxWidth, setBoxWidth] = useState<number>();
  const vintages = useAppSelector((state) => selectVintages(state, wineId));

  const isComparable = vintages.length > 1;
  const hasPoints = getVintagePoints(vintages, wineId) !== undefined;

  // The chart can't report this itself: once unmounted, it would miss scores from a later response.
  useEffect(() => {
    if (isComparable) setHasVintageChartPoints(hasPoints);
  }, [hasPoints, isComparable, setHasVintageChartPoints]);

  if (!isComparable) return null;
  return (
    <Card>
      <CardTitle title={formatMessage(messages.title)} />
      {hasVintageChartPoints && hasPoints ? (
        <View onLayout={({ nativeEvent }) => setBoxWidth(nativeEvent.layout.width)} style={styles.box}>
          <VintageTabChart chartWidth={boxWidth ?? window.width} vintages={vintages} wineId={wineId} />
        </View>
      ) : (
        <Text color={theme.colors.gray[500]}>{formatMessage(messages.discover)}</Text>
      )}
      <CaretRightButton onPress={() => openRoute(ROUTES.COMPARE_VINTAGE, { iWine: String(wineId) }, 'push')} />
    </Card>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  box: {
    borderColor: colors.border,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    height: 176,
    overflow: 'hidden',
    paddingTop: spacing.large,
  },
}));
