/*
 * Shows what a wine is worth to the member, to the community and, where there are entries, at
 * auction. The member's values are requested here through `useEditedData`, while the other two
 * come with the wine record. All three pass through `describe`, which turns a list of values into
 * one line of text. Opening the editor is reported back to the hook that holds the requested
 * values.
 */
import { useCallback } from 'react';
import { useIntl } from 'react-intl';

import { getWinesValuation } from '@/api/memberWine';
import type { PersonalValuation, Wine, WineValueEntry } from '@/api/records/wine';
import { EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { testNavigateToWineValuationButton } from '@/constants/testIds';
import { useFormatMoney } from '@/localisation/useFormatMoney';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { defineMessages } from '@/utils/defineMessages';

import { ValuesNotLoaded } from '../values/ValuesNotLoaded';
import { DataItem } from './DataItem';
import { MyWineCard, type PartOfCard } from './MyWineCard';
import { useEditedData } from './useEditedData';
import { useTrackCardPress } from './useTrackCardPress';

const messages = defineMessages({
  title: { defaultMessage: 'Valuation', id: 'qM+1zPL1' },
  mine: { defaultMessage: 'My Value', id: 'ssNjJxs3' },
  noneOfMine: { defaultMessage: 'Add personal values for this wine.', id: 'YCbYxDC7' },
  community: { defaultMessage: 'Community Average Value', id: 'pSRzN2Xf' },
  noneOfCommunity: { defaultMessage: 'No valuation available', id: 'vhCXisV2' },
  auction: { defaultMessage: 'Auction Value (WMJ)', id: 'VCDd3RYP' },
});

/**
 * Gives the member's own valuations the field names of the entries in `Value`, so that `describe`
 * can format both kinds.
 */
const toValueOfSize = ({ Size, Valuation, DefaultCurrency }: PersonalValuation) => ({
  Size,
  Amount: Valuation,
  Currency: DefaultCurrency,
});

export function MyValuationCard({ wine: { iWine, Value } }: { wine: Wine }) {
  const { formatMessage } = useIntl();
  const formatMoney = useFormatMoney();
  const openRoute = useOpenRoute();
  const trackPress = useTrackCardPress();
  // Memoised so that `useEditedData` gets the same function on each render until the wine changes.
  const load = useCallback(() => getWinesValuation(iWine), [iWine]);
  const { data, loading, hasFailed, reload, setHasOpenedEditor } = useEditedData(load);

  /** "$120.00 (750ml), $260.00 (1.5L)" */
  const describe = (values: readonly Partial<WineValueEntry>[] = []) =>
    values
      .map(({ Size, Amount = 0, Currency }) => {
        // A missing amount is formatted as 0. The default applies to undefined only, not to null.
        const money = formatMoney(Amount, Currency);
        return Size ? `${money} (${Size})` : money;
      })
      .join(', ');

  // Returns an empty text until there is data, so the prompt to add values does not show too
  // early. Valuations of 0 or null are dropped: 120, 0 and 260.5 in euros become "€120.00 (750ml),
  // €260.50 (1.5L)". If none remain, `describe` returns an empty string and the prompt takes over.
  const getMine = () => {
    if (!data) return '';
    const own = data.valuations.filter(({ Valuation }) => Valuation).map(toValueOfSize);
    return describe(own) || formatMessage(messages.noneOfMine);
  };

  const edit = (part: PartOfCard) => {
    trackPress(EVENTS.PRESS_MY_VALUATION_CARD, `MyValuationCard - ${part}`, iWine);
    openRoute(ROUTES.MY_VALUATION_LEGACY, { wineId: String(iWine) });
    setHasOpenedEditor(true);
  };

  // A failed request replaces only the member's own row. The community and auction rows do not
  // depend on it and stay visible.
  return (
    <MyWineCard
      loading={loading}
      onPress={edit}
      testID={testNavigateToWineValuationButton}
      title={formatMessage(messages.title)}
    >
      {hasFailed ? (
        <ValuesNotLoaded onRetry={reload} />
      ) : (
        <DataItem label={formatMessage(messages.mine)} value={getMine()} />
      )}
      <DataItem
        label={formatMessage(messages.community)}
        value={describe(Value?.Community) || formatMessage(messages.noneOfCommunity)}
      />
      {!!Value?.Auction?.length && <DataItem label={formatMessage(messages.auction)} value={describe(Value.Auction)} />}
    </MyWineCard>
  );
}
