import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import type { AuctionAverage, CommunityAverage } from '@/api/records/wine';
import { testMyValuationInput } from '@/constants/testIds';
import { Callout } from '@/design-system/callouts/Callout';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { ReservedSpace } from '@/design-system/scaffolding/ReservedSpace';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useFormatMoney } from '@/localisation/useFormatMoney';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useLinking } from '@/navigation/webPages/useLinking';
import { AUCTION_PRICES_URL } from '@/platform/webUrls';
import { defineMessages } from '@/utils/defineMessages';
import { useWine } from '@/widgets/wine/useWine';

import { CardsForm } from '../CardsForm';
import { SideBySide } from '../SideBySide';
import { WineDetailsCard } from '../WineDetailsCard';
import { useValuations } from './useValuations';
import { useWhereToBuy } from './useWhereToBuy';
import { ValuesNotLoaded } from './ValuesNotLoaded';

const messages = defineMessages({
  mine: { defaultMessage: 'My Value', id: 'ssNjJxs3' },
  findOn: { defaultMessage: 'Find this wine on', id: 'EcMDeuvN' },
  auction: { defaultMessage: 'Auction Value', id: 'lGfHL8q2' },
  noAuction: { defaultMessage: 'No auction data available', id: '2lLhwwzh' },
  learnAt: { defaultMessage: 'Learn more at', id: 'beEIqafe' },
  community: { defaultMessage: 'Community Value', id: '54KzmYIt' },
  noCommunity: { defaultMessage: 'No valuation available', id: 'vhCXisV2' },
  basedOn: { defaultMessage: 'Based on the opinions of Quorvel members.', id: 's1yYOtuA' },
});

const AUCTION_SITE = 'Wine Market Journal';
const SPACE = ' ';

function ValueCard({ title, children }: { title: string; children: ReactNode }) {
  const styles = getStyles(useCustomTheme());
  return (
    <WineDetailsCard>
      <WineDetailsCard.Title title={title} />
      <WineDetailsCard.Content style={styles.content}>{children}</WineDetailsCard.Content>
    </WineDetailsCard>
  );
}

function LinkCallout({ text, link, onPress }: { text: string; link: string; onPress: () => void }) {
  const { colors } = useCustomTheme();
  return (
    <Callout onPress={onPress}>
      {text}
      {SPACE}
      <Text color={colors.primary} variant="bodySmall" weight="medium">
        {link}
      </Text>
    </Callout>
  );
}

type Amount = { size?: string; amount?: number; currency?: string };

function Amounts({ rows, emptyText }: { rows: readonly Amount[]; emptyText: string }) {
  const formatMoney = useFormatMoney();
  if (!rows.length) return <Text>{emptyText}</Text>;
  return (
    <View>
      {rows.map(({ size = '', amount = 0, currency }, index) => (
        <SideBySide key={index} hasRule={index < rows.length - 1} label={size} labelWeight="semibold">
          {formatMoney(amount, currency)}
        </SideBySide>
      ))}
    </View>
  );
}

function AuctionCard({ wmj = [], wmjId }: { wmj?: readonly AuctionAverage[]; wmjId?: string }) {
  const { formatMessage } = useIntl();
  const { openUrl } = useLinking();
  return (
    <ValueCard title={formatMessage(messages.auction)}>
      <Amounts
        emptyText={formatMessage(messages.noAuction)}
        rows={wmj.map(({ Size, Price, TargetCurrency }) => ({ size: Size, amount: Price, currency: TargetCurrency }))}
      />
      {wmj.length > 0 && (
        <LinkCallout
          link={AUCTION_SITE}
          onPress={() => wmjId && void openUrl(AUCTION_PRICES_URL + wmjId)}
          text={formatMessage(messages.learnAt)}
        />
      )}
    </ValueCard>
  );
}

function CommunityCard({ community = [] }: { community?: readonly CommunityAverage[] }) {
  const { formatMessage } = useIntl();
  return (
    <ValueCard title={formatMessage(messages.community)}>
      <Amounts
        emptyText={formatMessage(messages.noCommunity)}
        rows={community.map(({ Size, AveragePrice, TargetCurrency }) => ({
          size: Size,
          amount: AveragePrice,
          currency: TargetCurrency,
        }))}
      />
      <Callout variant="muted">{formatMessage(messages.basedOn)}</Callout>
    </ValueCard>
  );
}

function ValuationEditor({ wineId }: { wineId: number }) {
  const { formatMessage } = useIntl();
  const routeName = useAppPathName();
  const wineState = useWine({ iWine: wineId });
  const { inputs, valuations, wmjId, loading, valid, submitting, onSubmit, refresh } = useValuations(
    wineId,
    useGoBack(),
  );
  const { available, isLoading: isLinkLoading, linkText, openLink } = useWhereToBuy(wineId);

  const whereToBuy = (
    <LinkCallout link={linkText} onPress={() => openLink('MyValuation')} text={formatMessage(messages.findOn)} />
  );
  const renderCards = () => (
    <>
      <ValueCard title={formatMessage(messages.mine)}>
        {inputs.map(({ size, value, currency, setValue, error }) => (
          <InputWithLabel
            key={size}
            alwaysPassByValue
            autoFocus={false}
            errorText={error}
            keyboardType="numeric"
            multiline={false}
            onChangeText={setValue}
            routeName={routeName}
            testID={testMyValuationInput(size)}
            title={size}
            value={value && currency + value}
          />
        ))}
        {isLinkLoading ? <ReservedSpace>{whereToBuy}</ReservedSpace> : available && whereToBuy}
      </ValueCard>
      <AuctionCard wmj={valuations?.wmj} wmjId={wmjId} />
      <CommunityCard community={valuations?.community} />
    </>
  );

  const renderContent = () => {
    // Keeps the typed values visible while the stored ones are refetched.
    if (valuations) return renderCards();
    // The wine's card already shows its own loading or error state.
    if (wineState.card.loadState) return null;
    return loading ? <LoadingSpinner size="card" /> : <ValuesNotLoaded onRetry={() => void refresh()} />;
  };

  return (
    <CardsForm
      canSubmit={!loading && valid && inputs.length > 0}
      iWine={wineId}
      onSubmit={() => void onSubmit()}
      submitting={submitting}
      wineState={wineState}
    >
      {renderContent()}
    </CardsForm>
  );
}

export const MyValuation = withRouteParams({ wineId: integer }, ({ wineId }) => (
  <ValuationEditor key={wineId} wineId={wineId} />
));

const getStyles = themed(({ spacing }) => ({
  content: { gap: spacing.large, paddingTop: spacing.base },
}));
