import { useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { useRunOnReturnToScreen } from '@/navigation/currentRoute/useRunOnReturnToScreen';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useLinking } from '@/navigation/webPages/useLinking';
import { VALUATION_FAQ_URL } from '@/platform/webUrls';
import { useAppSelector } from '@/store/store';
import { selectWineById } from '@/store/wines/winesSlice';
import { defineMessages } from '@/utils/defineMessages';

import { SectionsScreen } from '../SectionsScreen';
import { useValuations } from './useValuations';
import {
  arrangeValueItems,
  createAuctionValueItems,
  createCommunityValueItems,
  createOwnValueItems,
  createYourPriceItems,
} from './valueItems';
import { ValueSectionCard } from './ValueSectionCard';
import { ValuesNotLoaded } from './ValuesNotLoaded';

const messages = defineMessages({
  own: { defaultMessage: 'Your Valuation', id: 'he6JW3OJ' },
  ownSubtitle: { defaultMessage: 'Personal valuations entered by you', id: 'PUl+gzc3' },
  edit: { defaultMessage: 'Edit Value', id: 'WWXJInQ/' },
  community: { defaultMessage: 'Community Value', id: '54KzmYIt' },
  communitySubtitle: { defaultMessage: 'The average price paid by members', id: 'vAAAIWOZ' },
  communityEmpty: {
    defaultMessage:
      'Community values are calculated using community submitted pricing biasing toward the most recently entered prices.',
    id: 'ZsIAr3El',
  },
  communityInfo: { defaultMessage: 'Learn how community valuations are tracked.', id: 'DKACL8G7' },
  contribute: { defaultMessage: 'Add your personal values to contribute to community data', id: 'orTU9n88' },
  auction: { defaultMessage: 'Auction Value', id: 'lGfHL8q2' },
  auctionSubtitle: { defaultMessage: 'Quarterly prices via Wine Market Journal', id: 'SUFf3iew' },
  auctionInfo: { defaultMessage: 'Learn more about Wine Market Journal valuations.', id: '/kUSb7cF' },
  price: { defaultMessage: 'Your Price', id: 'e1QbWyQO' },
  priceSubtitle: { defaultMessage: 'The average price of your past purchases', id: 'vitdKIh7' },
  priceEmpty: {
    defaultMessage: 'An average acquisition price for each wine is calculated based on all of your entered purchases.',
    id: 'M/CwHRsl',
  },
});

function ValuationScreen({ wineId }: { wineId: number }) {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const { openUrl } = useLinking();
  const { valuations, loading, refresh, reload, averagePaidPerSize } = useValuations(wineId);
  const hasOpenedEditor = useRef(false);

  // The sheet refetches the wine's record once the values are saved, which can be after the member has closed it.
  const wine = useAppSelector((state) => selectWineById(state, wineId));
  const shownWine = useRef(wine);
  useEffect(() => {
    if (shownWine.current && wine !== shownWine.current) void reload();
    shownWine.current = wine;
  }, [reload, wine]);

  useRunOnReturnToScreen(() => {
    if (hasOpenedEditor.current) void refresh();
    hasOpenedEditor.current = false;
  });

  const edit = () => {
    hasOpenedEditor.current = true;
    openRoute(ROUTES.EDIT_YOUR_VALUE_SHEET, { iWine: String(wineId) });
  };
  const openArticle = () => void openUrl(VALUATION_FAQ_URL);

  if (loading) return <LoadingSpinner />;

  const sizes = [...(valuations?.valuations ?? []).map(({ Size }) => Size), ...Object.keys(averagePaidPerSize)];
  const communityValues = arrangeValueItems(createCommunityValueItems(valuations?.community, sizes));
  const auctionValues = arrangeValueItems(createAuctionValueItems(valuations?.wmj, sizes));

  const prices = arrangeValueItems(createYourPriceItems(averagePaidPerSize, sizes));

  const priceCard = (
    <ValueSectionCard
      emptyStateText={formatMessage(messages.priceEmpty)}
      iconName="Tag"
      subtitle={formatMessage(messages.priceSubtitle)}
      title={formatMessage(messages.price)}
      values={prices}
    />
  );

  if (!valuations) {
    return (
      <SectionsScreen>
        <ValuesNotLoaded onRetry={() => void refresh()} size="page" />
        {prices.length > 0 && priceCard}
      </SectionsScreen>
    );
  }

  return (
    <SectionsScreen>
      <ValueSectionCard
        actionLabel={formatMessage(messages.edit)}
        iconName="SketchLogo"
        onActionPress={edit}
        subtitle={formatMessage(messages.ownSubtitle)}
        title={formatMessage(messages.own)}
        values={arrangeValueItems(createOwnValueItems(valuations.valuations))}
      />
      <ValueSectionCard
        emptyStateText={formatMessage(messages.communityEmpty)}
        iconName="CurrencyCircleDollar"
        infoLabel={formatMessage(communityValues.length ? messages.communityInfo : messages.contribute)}
        onInfoPress={openArticle}
        subtitle={formatMessage(messages.communitySubtitle)}
        title={formatMessage(messages.community)}
        values={communityValues}
      />
      {auctionValues.length > 0 && (
        <ValueSectionCard
          iconName="Scales"
          infoLabel={formatMessage(messages.auctionInfo)}
          onInfoPress={openArticle}
          subtitle={formatMessage(messages.auctionSubtitle)}
          title={formatMessage(messages.auction)}
          values={auctionValues}
        />
      )}
      {priceCard}
    </SectionsScreen>
  );
}

export const Valuation = withRouteParams({ wineId: integer }, ({ wineId }) => (
  <ValuationScreen key={wineId} wineId={wineId} />
));
