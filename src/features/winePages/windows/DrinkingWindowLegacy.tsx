import { useIntl } from 'react-intl';

import { drinkDateEntries, drinkDateEntry, type DrinkDateEntry, type Wine } from '@/api/records/wine';
import { getPublicationName } from '@/constants/reviewSources';
import { testDrinkingWindowEndInput, testDrinkingWindowStartInput } from '@/constants/testIds';
import { Callout } from '@/design-system/callouts/Callout';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { jsonOf, integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { selectDrinkabilityById } from '@/store/collection/cellarSelectors';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { useWine } from '@/widgets/wine/useWine';
import { WinePlaceholder } from '@/widgets/wine/WinePlaceholder';

import { CardsForm } from '../CardsForm';
import { SideBySide } from '../SideBySide';
import { WineDetailsCard } from '../WineDetailsCard';
import { DrinkWindow } from './DrinkWindow';
import { getMyWindow } from './getMyWindow';
import { readYear, useWindowEditor } from './useWindowEditor';
import { YearField } from './YearField';

const messages = defineMessages({
  mine: { defaultMessage: 'My Drinking Window', id: 'abaVFjCp' },
  start: { defaultMessage: 'Start Year', id: 'ORkWQi5K' },
  end: { defaultMessage: 'End Year', id: 'skuDvCLM' },
  tooEarly: { defaultMessage: 'Must be ≥ {Vintage}', id: 'YLcUHaas' },
  drinkability: { defaultMessage: 'Drinkability', id: 'L7omXDhv' },
  score: { defaultMessage: 'Drinkability Score', id: 'WGcEfGAI' },
  counts: {
    defaultMessage:
      'You have purchased {Purchased, number} {Purchased, plural, one {bottle} other {bottles}} and consumed {Consumed} bottles.',
    id: '537khoF5',
  },
  all: { defaultMessage: 'Drinking Windows', id: '2n3UMlqJ' },
  none: { defaultMessage: 'No drinking window information available', id: '6G4MtA/A' },
});

const DASH = '-';

const routeParams = {
  iWine: integer,
  drinkDates: jsonOf(drinkDateEntries),
  myDrinkDates: jsonOf(drinkDateEntry),
};

function DrinkingWindowEditor({ iWine, drinkDates, myDrinkDates }: ReadParams<typeof routeParams>) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  // Refetched: an older record, or the URL, may lack what the member has set elsewhere, and saving would erase it.
  const wineState = useWine({ iWine, shouldAlwaysFetch: true });
  const { wine } = wineState;
  const editor = useWindowEditor({ iWine, stored: wine && (getMyWindow(wine) ?? myDrinkDates) });

  const getError = (text: string) => {
    const year = readYear(text);
    return wine?.Vintage && year !== undefined && year < wine.Vintage
      ? formatMessage(messages.tooEarly, { Vintage: String(wine.Vintage) })
      : undefined;
  };
  const beginError = getError(editor.beginConsume);
  const endError = getError(editor.endConsume);

  const renderCards = (loadedWine: Wine) => (
    <>
      <WineDetailsCard>
        <WineDetailsCard.Title title={formatMessage(messages.mine)} />
        <FlexRow style={styles.years}>
          <YearField
            errorText={beginError}
            onChangeText={editor.setBeginConsume}
            testID={testDrinkingWindowStartInput}
            title={formatMessage(messages.start)}
            value={editor.beginConsume}
          />
          <Text style={styles.dash}>{DASH}</Text>
          <YearField
            errorText={endError}
            onChangeText={editor.setEndConsume}
            testID={testDrinkingWindowEndInput}
            title={formatMessage(messages.end)}
            value={editor.endConsume}
          />
        </FlexRow>
      </WineDetailsCard>
      <DrinkabilityCard wine={loadedWine} />
      <AllWindowsCard drinkDates={drinkDates} />
    </>
  );

  return (
    <CardsForm
      canSubmit={editor.isReady && !wineState.loading && !beginError && !endError}
      iWine={iWine}
      onSubmit={editor.save}
      submitting={editor.submitting}
      wineState={wineState}
    >
      {wine ? renderCards(wine) : !wineState.card.loadState && <WinePlaceholder {...wineState} />}
    </CardsForm>
  );
}

function DrinkabilityCard({ wine }: { wine: Wine }) {
  const { formatMessage, formatNumber } = useIntl();
  const score = useAppSelector(selectDrinkabilityById(wine.iWine))?.Available;
  const { Purchased, Consumed } = wine.MyHoldings?.Summary ?? {};
  if (typeof Purchased !== 'number' || typeof Consumed !== 'number') return null;
  return (
    <WineDetailsCard>
      <WineDetailsCard.Title title={formatMessage(messages.drinkability)} />
      <SideBySide label={formatMessage(messages.score)}>
        {score === undefined ? '' : formatNumber(score, { minimumFractionDigits: 2, maximumFractionDigits: 2 })}
      </SideBySide>
      <Callout>{formatMessage(messages.counts, { Purchased, Consumed })}</Callout>
    </WineDetailsCard>
  );
}

function AllWindowsCard({ drinkDates }: { drinkDates: Record<string, DrinkDateEntry> }) {
  const { formatMessage } = useIntl();
  const windows = Object.entries(drinkDates);
  return (
    <WineDetailsCard>
      <WineDetailsCard.Title title={formatMessage(messages.all)} />
      {windows.map(([key, window], index) => (
        <SideBySide key={key} hasRule={index < windows.length - 1} label={window?.Source ?? getPublicationName(key)}>
          <DrinkWindow {...window} />
        </SideBySide>
      ))}
      {!windows.length && <Text>{formatMessage(messages.none)}</Text>}
    </WineDetailsCard>
  );
}

export const DrinkingWindowLegacy = withConfirmationModal(
  withRouteParams(routeParams, (params) => <DrinkingWindowEditor key={params.iWine} {...params} />),
);

const getStyles = themed(({ spacing }) => ({
  years: { alignItems: 'flex-start', gap: spacing.base, marginTop: spacing.base },
  // Aligned with the fields, below their labels.
  dash: { marginTop: spacing.larger + 10 },
}));
