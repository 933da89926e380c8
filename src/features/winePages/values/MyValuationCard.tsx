import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { Divider } from 'react-native-paper';

import type { Wine, WineValuations } from '@/api/records/wine';
import { DEFAULT_SIZE } from '@/constants/bottleSizes';
import { ROUTES } from '@/constants/routes';
import { CaretRightButton } from '@/design-system/buttons/CaretRightButton';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { LoadingInPlace } from '@/design-system/scaffolding/LoadingInPlace';
import { Spacing } from '@/design-system/theme/spacing';
import { getFormattedCurrency } from '@/localisation/getFormattedCurrency';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { defineMessages } from '@/utils/defineMessages';

import { CardLine } from '../CardLine';
import { useMyValuationCard } from './useMyValuationCard';

const messages = defineMessages({
  title: { defaultMessage: 'Value', id: 'GufXy52F' },
  community: { defaultMessage: 'Community Value', id: '54KzmYIt' },
  auction: { defaultMessage: 'Auction Value', id: 'lGfHL8q2' },
  yours: { defaultMessage: 'Your Value', id: 'g6af53ml' },
  notAvailable: { defaultMessage: 'Not Available', id: 'KlvzVfbz' },
  notLoaded: { defaultMessage: 'Unable to load your value', id: '52VUk0V7' },
  edit: { defaultMessage: 'edit your value', id: 'wyxoOCbN' },
});

type ValueLineProps = {
  formattedLabel: string;
  valuation?: number;
  currency?: string;
  size?: string;
  emptyValue?: string;
  onPressEdit?: () => void;
};

function ValueLine({
  formattedLabel,
  valuation,
  currency,
  size = DEFAULT_SIZE.Size,
  emptyValue = '--',
  onPressEdit,
}: ValueLineProps) {
  const { formatMessage, locale } = useIntl();
  const getAmount = (value: number) => {
    const amount = getFormattedCurrency({ value, locale, currencyCode: currency, format: 'long' });
    return size === DEFAULT_SIZE.Size ? amount : `${amount} (${size})`;
  };
  return (
    <CardLine
      edit={onPressEdit && { label: formatMessage(messages.edit), onPress: onPressEdit }}
      label={formattedLabel}
      value={valuation === undefined ? emptyValue : getAmount(valuation)}
    />
  );
}

type MyValuationCardProps = {
  wine: Wine;
  valuations: WineValuations | null;
  valuationsError: Error | null;
  valuationsLoading: boolean;
  refetchValuations: () => void;
};

export function MyValuationCard({
  wine,
  valuations,
  valuationsError,
  valuationsLoading,
  refetchValuations,
}: MyValuationCardProps) {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const { communityValuation, auctionValuation, myValuation, onPressNavigateToMyValuation } = useMyValuationCard({
    wine,
    valuations,
  });
  // After a failed request it's unknown whether the member has set a value.
  const isUnknown = !!valuationsError && !valuations;

  return (
    <Card>
      <CardTitle title={formatMessage(messages.title)} />
      <LoadingInPlace loading={valuationsLoading}>
        <View style={styles.lines}>
          <ValueLine
            currency={communityValuation?.Currency}
            emptyValue={formatMessage(messages.notAvailable)}
            formattedLabel={formatMessage(messages.community)}
            size={communityValuation?.Size}
            valuation={communityValuation?.Amount || undefined}
          />
          <Divider />
          <ValueLine
            currency={auctionValuation?.Currency}
            emptyValue={formatMessage(messages.notAvailable)}
            formattedLabel={formatMessage(messages.auction)}
            size={auctionValuation?.Size}
            valuation={auctionValuation?.Amount}
          />
          <Divider />
          {isUnknown ? (
            <FailedLoad onRetry={refetchValuations} size="line" title={formatMessage(messages.notLoaded)} />
          ) : (
            <ValueLine
              currency={myValuation?.DefaultCurrency}
              formattedLabel={formatMessage(messages.yours)}
              onPressEdit={() => onPressNavigateToMyValuation('lower-button')}
              size={myValuation?.Size}
              valuation={myValuation?.Valuation}
            />
          )}
        </View>
      </LoadingInPlace>
      <CaretRightButton onPress={() => openRoute(ROUTES.VALUATION, { wineId: String(wine.iWine) })} />
    </Card>
  );
}

const styles = StyleSheet.create({ lines: { gap: Spacing.baseAndAHalf, marginVertical: Spacing.base } });
