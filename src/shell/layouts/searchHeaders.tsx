import type { NativeStackHeaderProps } from 'expo-router';
import { useIntl, type MessageDescriptor } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';
import { ProfileSearchHeader } from '@/widgets/members/ProfileSearchHeader';

const messages = defineMessages({
  searchConnections: { defaultMessage: 'Search friends and followers', id: 'ukUeHZm4' },
  searchActivities: { defaultMessage: 'Search reviews and comments', id: 'ACMaMHS4' },
});

const ignoreQuery = () => {};

/** Placeholder for the search header that the screen sets once it renders. */
function WaitingSearchHeader({ title, placeholder }: { title?: string; placeholder: MessageDescriptor }) {
  const { formatMessage } = useIntl();
  return (
    <ProfileSearchHeader disabled onChangeQuery={ignoreQuery} placeholder={formatMessage(placeholder)} title={title} />
  );
}

export const connectionsHeader = ({ options }: NativeStackHeaderProps) => (
  <WaitingSearchHeader placeholder={messages.searchConnections} title={options.title} />
);

export const activitiesHeader = ({ options }: NativeStackHeaderProps) => (
  <WaitingSearchHeader placeholder={messages.searchActivities} title={options.title} />
);
