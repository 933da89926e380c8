import type { NativeStackHeaderProps } from 'expo-router';
import { useIntl, type MessageDescriptor } from 'react-intl';

import { getMeta } from '@/analytics/getMeta';
import { ScreenHeader, SCREEN_TYPE } from '@/design-system/headers/ScreenHeader';
import { defineMessages } from '@/utils/defineMessages';
import { ProfileSearchHeader } from '@/widgets/members/ProfileSearchHeader';

const messages = defineMessages({
  searchConnections: { defaultMessage: 'Search friends and followers', id: 'ukUeHZm4' },
  searchActivities: { defaultMessage: 'Search reviews and comments', id: 'ACMaMHS4' },
});

/** Back button at the left, the screen's title in the middle. Pressing back reports the screen. */
export const standardSubHeader = ({ options, route }: NativeStackHeaderProps) => (
  <ScreenHeader type={SCREEN_TYPE.SUB} title={options.title} analyticsMeta={getMeta(route.name)} />
);

export const plainSubHeader = ({ options }: NativeStackHeaderProps) => (
  <ScreenHeader type={SCREEN_TYPE.SUB} title={options.title} />
);

/** The title starts where the reading direction begins instead of standing in the middle. */
export const startAlignedSubHeader = ({ options }: NativeStackHeaderProps) => (
  <ScreenHeader type={SCREEN_TYPE.SUB} title={options.title} titleStyle={{ textAlign: 'auto' }} />
);

/** The large title of a tab's first screen. */
export const sectionHeader = ({ options }: NativeStackHeaderProps) => (
  <ScreenHeader type={SCREEN_TYPE.SECTION} title={options.title} />
);

export const sectionHeaderWithoutRule = ({ options }: NativeStackHeaderProps) => (
  <ScreenHeader type={SCREEN_TYPE.SECTION} title={options.title} hideBottomBar />
);

const ignoreQuery = () => {};

function WaitingSearchHeader({ title, placeholder }: { title?: string; placeholder: MessageDescriptor }) {
  const { formatMessage } = useIntl();
  return (
    <ProfileSearchHeader disabled onChangeQuery={ignoreQuery} placeholder={formatMessage(placeholder)} title={title} />
  );
}

/** Keeps the place of the search header that the screen sets once it is drawn. */
export const connectionsHeader = ({ options }: NativeStackHeaderProps) => (
  <WaitingSearchHeader placeholder={messages.searchConnections} title={options.title} />
);

/** The same for a member's reviews and comments. */
export const activitiesHeader = ({ options }: NativeStackHeaderProps) => (
  <WaitingSearchHeader placeholder={messages.searchActivities} title={options.title} />
);
