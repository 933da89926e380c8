import { useIntl } from 'react-intl';

import { SearchTab } from '@/constants/search';
import { TabsView } from '@/design-system/tabs/TabsView';
import { selectSearchQuery, selectSearchRound, selectSearchTabSelected } from '@/store/search/searchSelectors';
import { setSearchTab, setSearchTabPressEvent } from '@/store/search/searchSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { SearchMembers } from './members/SearchMembers';
import { SearchReviews } from './reviews/SearchReviews';
import { SearchWines } from './wines/SearchWines';

const messages = defineMessages({
  wines: { defaultMessage: 'Wines', id: 'v/w0uySj' },
  reviews: { defaultMessage: 'Reviews', id: 'dUxyza4P' },
  members: { defaultMessage: 'Members', id: '+a+2ugZ5' },
});

/** Results of one search. Each tab fetches when it is first opened, and again for each new search. */
export function SearchTabs() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const query = useAppSelector(selectSearchQuery);
  const round = useAppSelector(selectSearchRound);
  const tab = useAppSelector(selectSearchTabSelected);

  const openTab = (pressed: SearchTab) => {
    dispatch(setSearchTabPressEvent(true));
    dispatch(setSearchTab(pressed));
  };

  return (
    <TabsView
      key={`${round} ${query}`}
      setTab={openTab}
      tab={tab}
      tabs={[
        { id: SearchTab.WINES, title: formatMessage(messages.wines), renderTab: () => <SearchWines /> },
        { id: SearchTab.REVIEWS, title: formatMessage(messages.reviews), renderTab: () => <SearchReviews /> },
        { id: SearchTab.MEMBERS, title: formatMessage(messages.members), renderTab: () => <SearchMembers /> },
      ]}
    />
  );
}
