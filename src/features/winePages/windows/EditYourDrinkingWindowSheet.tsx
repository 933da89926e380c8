import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { ROUTES } from '@/constants/routes';
import { testDrinkingWindowEndInput, testDrinkingWindowStartInput } from '@/constants/testIds';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { Text } from '@/design-system/text/Text';
import { Spacing } from '@/design-system/theme/spacing';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { defineMessages } from '@/utils/defineMessages';
import { useWine } from '@/widgets/wine/useWine';
import { WinePlaceholder } from '@/widgets/wine/WinePlaceholder';

import { EditSheet } from '../EditSheet';
import { getMyWindow } from './getMyWindow';
import { useWindowEditor } from './useWindowEditor';
import { YearField } from './YearField';

const messages = defineMessages({
  title: { defaultMessage: 'Edit Your Drinking Window', id: 'f6HNXPbg' },
  help: {
    defaultMessage: 'Enter a personal drinking window to add your own drinking window recommendation.',
    id: 'n/NdWnoc',
  },
  fourDigits: { defaultMessage: 'Must be a 4-digit year', id: 'c/UNP7Cm' },
  tooEarly: { defaultMessage: 'Must be ≥ {Vintage}', id: 'YLcUHaas' },
  soonest: { defaultMessage: 'Drink Soonest', id: 'F1U59tz4' },
  latest: { defaultMessage: 'Drink Latest', id: 'sHJaOfyX' },
});

function EditWindow({ iWine }: { iWine: number }) {
  const { colors } = useCustomTheme();
  const { formatMessage } = useIntl();
  // Refetched: an older record may lack what the member has set elsewhere, and saving would erase it.
  const wineState = useWine({ iWine, shouldAlwaysFetch: true });
  const { wine } = wineState;
  const editor = useWindowEditor({ iWine, stored: wine && (getMyWindow(wine) ?? {}) });

  const getError = (year: string) => {
    if (!year) return undefined;
    if (!/^\d{4}$/.test(year)) return formatMessage(messages.fourDigits);
    const vintage = wine?.Vintage;
    return vintage && Number(year) < vintage
      ? formatMessage(messages.tooEarly, { Vintage: String(vintage) })
      : undefined;
  };
  const beginError = getError(editor.beginConsume);
  const endError = getError(editor.endConsume);

  return (
    <EditSheet
      analyticsLabel="Drinking window:"
      canSubmit={editor.isReady && !wineState.loading && !beginError && !endError}
      iWine={iWine}
      onSubmit={editor.save}
      route={ROUTES.EDIT_YOUR_DRINKING_WINDOW_SHEET}
      submitting={editor.submitting}
      title={formatMessage(messages.title)}
      wineState={wineState}
    >
      <Text color={colors.gray[500]} variant="bodySmall">
        {formatMessage(messages.help)}
      </Text>
      {/* The card may be cached, but the years come from the wine's record. */}
      {!wine && !wineState.card.loadState && wineState.hasFetched && <WinePlaceholder {...wineState} size="line" />}
      <FlexRow style={styles.years}>
        <YearField
          errorText={beginError}
          onChangeText={editor.setBeginConsume}
          testID={testDrinkingWindowStartInput}
          title={formatMessage(messages.soonest)}
          value={editor.beginConsume}
        />
        <YearField
          errorText={endError}
          onChangeText={editor.setEndConsume}
          testID={testDrinkingWindowEndInput}
          title={formatMessage(messages.latest)}
          value={editor.endConsume}
        />
      </FlexRow>
    </EditSheet>
  );
}

export const EditYourDrinkingWindowSheet = withRouteParams({ iWine: integer }, ({ iWine }) => (
  <EditWindow key={iWine} iWine={iWine} />
));

const styles = StyleSheet.create({ years: { alignItems: 'flex-start', gap: Spacing.large } });
