import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import type { MemberSearchResult } from '@/api/records/member';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { SearchTab } from '@/constants/search';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { HeroButtons } from '@/design-system/dialogs/HeroButtons';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { selectSearchQuery } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { PagedResults } from '../pages/PagedResults';
import { SearchMember } from './SearchMember';
import { useInviteFriend } from './useInviteFriend';
import { getMemberKey, useSearchMembers } from './useSearchMembers';

const messages = defineMessages({
  none: { defaultMessage: 'No Results', id: 'k8bltk3T' },
  searchAgain: {
    defaultMessage: 'Try searching again by updating your search with different spelling or keywords.',
    id: 'Gamz6HVO',
  },
  failed: { defaultMessage: 'Unable to Retrieve Members', id: '9dn9mGUI' },
  reason: { defaultMessage: 'There was an error fetching the members.', id: '/2+gL3oW' },
});

export function SearchMembers() {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const query = useAppSelector(selectSearchQuery);
  const { members, ...search } = useSearchMembers({ query });

  const trackPress = ({ Name, iUser }: MemberSearchResult, index: number) =>
    track(EVENTS.PRESS_SEARCH_RESULT, {
      action: ACTIONS.PRESS,
      entity: ENTITY.SEARCH_RESULT,
      category: CATEGORIES.SEARCH,
      screen_name: ROUTES.SEARCH_SCREEN,
      label: Name,
      tab: SearchTab.MEMBERS,
      variant: VARIANT.MANUAL,
      rank: index + 1,
      iUser,
    });

  return (
    <PagedResults
      {...search}
      empty={<NoMembers />}
      errorTexts={{ title: formatMessage(messages.failed), message: formatMessage(messages.reason) }}
      getKey={getMemberKey}
      renderRow={(member, index) => <SearchMember member={member} onPress={() => trackPress(member, index)} />}
      rows={members}
    />
  );
}

function NoMembers() {
  const { formatMessage } = useIntl();
  const { colors } = useCustomTheme();
  const { label, inviteFriend } = useInviteFriend();
  return (
    <EmptyScreen
      buttons={
        <HeroButtons
          buttons={[
            {
              buttonColor: colors.white,
              icon: 'Export',
              iconSize: 20,
              label,
              onPress: () => void inviteFriend(),
              variant: 'secondary',
            },
          ]}
        />
      }
      icon="Users"
      iconColor={colors.gray[900]}
      isSearchResult
      message={formatMessage(messages.searchAgain)}
      title={formatMessage(messages.none)}
    />
  );
}
