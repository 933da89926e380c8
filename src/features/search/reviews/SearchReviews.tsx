import { useMemo } from 'react';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { SearchTab } from '@/constants/search';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { selectCellarBottlesIWine } from '@/store/collection/cellarSelectors';
import { selectUserId } from '@/store/members/usersSlice';
import { selectSearchQuery } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { ReviewCard } from '@/widgets/wine/socialCards/ReviewCard';

import { PagedResults } from '../pages/PagedResults';
import { getReviewKey, useSearchReviews } from './useSearchReviews';

const messages = defineMessages({
  none: { defaultMessage: 'No Results', id: 'k8bltk3T' },
  searchAgain: {
    defaultMessage: 'Try searching again by updating your search with different spelling or keywords.',
    id: 'Gamz6HVO',
  },
  failed: { defaultMessage: 'Unable to Retrieve Reviews', id: 'JMINoyaZ' },
  reason: { defaultMessage: 'There was an error fetching the reviews.', id: 'ZV/uz014' },
});

export function SearchReviews() {
  const { formatMessage } = useIntl();
  const { colors } = useCustomTheme();
  const { track } = useMixpanel();
  const query = useAppSelector(selectSearchQuery);
  const myId = useAppSelector(selectUserId);
  const ownWines = useAppSelector(selectCellarBottlesIWine);
  const winesInCellar = useMemo(() => new Set(ownWines), [ownWines]);
  const { reviews, ...search } = useSearchReviews({ query });

  return (
    <PagedResults
      {...search}
      empty={
        <EmptyScreen
          icon="Chat"
          iconColor={colors.gray[900]}
          isSearchResult
          message={formatMessage(messages.searchAgain)}
          title={formatMessage(messages.none)}
        />
      }
      errorTexts={{ title: formatMessage(messages.failed), message: formatMessage(messages.reason) }}
      getKey={getReviewKey}
      renderRow={(review, index) => {
        const isAuthor = !!myId && review.iUser === myId;
        return (
          <ReviewCard
            disableFooterActions={isAuthor}
            fullwidth
            isAuthor={isAuthor}
            isWineInCellar={!!review.iWine && winesInCellar.has(review.iWine)}
            note={review}
            onPressCardAnalytics={(pressed) =>
              track(EVENTS.PRESS_SEARCH_RESULT, {
                action: ACTIONS.PRESS,
                entity: ENTITY.SEARCH_RESULT,
                category: CATEGORIES.SEARCH,
                screen_name: ROUTES.SEARCH_SCREEN,
                tab: SearchTab.REVIEWS,
                variant: VARIANT.MANUAL,
                rank: index + 1,
                ...pressed,
              })
            }
            wineId={review.iWine}
          />
        );
      }}
      rows={reviews}
    />
  );
}
