import { useDeferredValue } from 'react';
import { useIntl } from 'react-intl';

import { SocialCenterTab } from '@/constants/social';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { oneOfOrFirst, optional, text } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { selectMyProfile } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';
import { WhenMemberLoaded } from '@/widgets/members/WhenMemberLoaded';

import { useSearchHeader } from '../useSearchHeader';
import { useSearchText } from '../useSearchText';
import { searchMessages } from './connectionMessages';
import { MySocialCenter } from './MySocialCenter';

/** The member's friends, followers and those whom they follow. */
export const MySocial = withConfirmationModal(
  withRouteParams(
    { initialTab: oneOfOrFirst(Object.values(SocialCenterTab)), launchQuery: optional(text) },
    function MySocial({ initialTab, launchQuery }) {
      const { formatMessage } = useIntl();
      const { Name } = useAppSelector(selectMyProfile);
      const search = useSearchText(launchQuery);
      // Deferred, so that the field stays responsive while thousands of names are filtered.
      const query = useDeferredValue(search.text);
      useSearchHeader({
        onChangeQuery: search.changeText,
        placeholder: formatMessage(searchMessages.placeholder),
        title: Name,
      });
      return (
        <WhenMemberLoaded>
          <MySocialCenter initialTab={initialTab} query={query} />
        </WhenMemberLoaded>
      );
    },
  ),
);
