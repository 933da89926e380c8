import { useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { testMyValuationInput } from '@/constants/testIds';
import { Callout } from '@/design-system/callouts/Callout';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { defineMessages } from '@/utils/defineMessages';
import { useWine } from '@/widgets/wine/useWine';

import { EditSheet } from '../EditSheet';
import { useValuations } from './useValuations';
import { useWhereToBuy } from './useWhereToBuy';
import { ValuesNotLoaded } from './ValuesNotLoaded';

const messages = defineMessages({
  title: { defaultMessage: 'Edit Your Value', id: 'H3BgYIRa' },
  help: {
    defaultMessage:
      'Personal values allow you to track the value of a wine, separate from your purchase cost. Personal valuations take priority over community data.',
    id: 'doOmRNc8',
  },
  whereToBuy: {
    defaultMessage: 'Find this wine on Wine-Searcher for more information on the latest market prices.',
    id: 'fJAm2fEi',
  },
});

function EditValue({ iWine }: { iWine: number }) {
  const { colors } = useCustomTheme();
  const { formatMessage } = useIntl();
  const routeName = useAppPathName();
  const wineState = useWine({ iWine });
  const { inputs, valuations, loading, valid, submitting, onSubmit, refresh } = useValuations(iWine, useGoBack());
  const { available, openLink } = useWhereToBuy(iWine);

  const renderFields = () => (
    <>
      {inputs.map(({ size, value, setValue, currency, error }) => (
        <InputWithLabel
          key={size}
          alwaysPassByValue
          autoFocus={false}
          errorText={error}
          hasLeftDivider
          keyboardType="numeric"
          left={<Text>{currency}</Text>}
          multiline={false}
          onChangeText={setValue}
          routeName={routeName}
          testID={testMyValuationInput(size)}
          title={size}
          value={value}
        />
      ))}
      {available && (
        <Callout fontWeight="regular" iconSize={20} onPress={() => openLink('EditYourValueSheet')} variant="muted">
          {formatMessage(messages.whereToBuy)}
        </Callout>
      )}
    </>
  );

  const renderContent = () => {
    // Keeps the typed values visible while the stored ones are refetched.
    if (valuations) return renderFields();
    // The wine's card already shows its own loading or error state.
    if (wineState.card.loadState) return null;
    return loading ? <LoadingSpinner size="card" /> : <ValuesNotLoaded onRetry={() => void refresh()} />;
  };

  return (
    <EditSheet
      analyticsLabel="Value"
      canSubmit={!loading && valid && inputs.length > 0}
      iWine={iWine}
      onSubmit={() => void onSubmit()}
      route={ROUTES.EDIT_YOUR_VALUE_SHEET}
      submitting={submitting}
      title={formatMessage(messages.title)}
      wineState={wineState}
    >
      <Text color={colors.gray[500]} variant="bodySmall">
        {formatMessage(messages.help)}
      </Text>
      {renderContent()}
    </EditSheet>
  );
}

export const EditYourValueSheet = withRouteParams({ iWine: integer }, ({ iWine }) => (
  <EditValue key={iWine} iWine={iWine} />
));
