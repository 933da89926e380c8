import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { FlatList, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BottleState } from '@/constants/bottles';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { oneOf, integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { fetchUserProfileThunk } from '@/store/members/connectionThunks';
import { selectProfileById } from '@/store/members/userProfileSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';
import { WineData } from '@/widgets/wine/cards/WineData';

import type { UserWine } from './getWineDataFromBottles';
import { useUserWines } from './useUserWines';

const titles = defineMessages({
  cellar: { defaultMessage: 'Wine In Cellar', id: 'RvAVdvlP' },
  pending: { defaultMessage: 'Pending Delivery', id: 'a7QckxXE' },
  consumed: { defaultMessage: 'Consumed Wine', id: 'Olvi1oqa' },
});

const emptyTitles = defineMessages({
  cellar: { defaultMessage: "They don't have any In Cellar bottles", id: 'sExEkj65' },
  pending: { defaultMessage: "They don't have any Pending bottles", id: 'zPHardlu' },
  consumed: { defaultMessage: "They don't have any Consumed bottles", id: 'JVhkF+OR' },
});

const messages = defineMessages({
  empty: { defaultMessage: "Check back later to see if they've added any bottles.", id: 'le0sb1Dr' },
  failedTitle: { defaultMessage: 'Unable to Retrieve Wines', id: 'Ez3ZaZwF' },
  failed: { defaultMessage: "There was an error fetching this member's wines.", id: 'uI1hCH5y' },
});

const STATES = {
  pending: BottleState.PENDING,
  consumed: BottleState.CONSUMED,
  cellar: BottleState.IN_MY_CELLAR,
} as const;

type Scope = keyof typeof STATES;

/** Generous width per letter of the header's title, which leaves space for the buttons. */
const LETTER_WIDTH = 13;
const MIN_NAME_LENGTH = 6;

/** Truncates the name, because the end of the title tells the lists of one member apart. */
function shortenName(name: string, maxLetters: number) {
  const letters = [...decodeHtmlEntities(name)];
  const limit = Math.max(Math.floor(maxLetters), MIN_NAME_LENGTH);
  return letters.length > limit
    ? `${letters
        .slice(0, limit - 1)
        .join('')
        .trim()}…`
    : name;
}

/** Shows the owner's name in the header, and fetches it if needed. */
function useTitle(userId: number, scope: Scope) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const name = useAppSelector(selectProfileById(userId))?.Name;
  const ending = `'s ${formatMessage(titles[scope])}`;

  useEffect(() => {
    if (userId && !name) void dispatch(fetchUserProfileThunk(userId));
  }, [dispatch, name, userId]);

  const { width } = useWindowDimensions();
  useScreenTitle(name && `${shortenName(name, width / LETTER_WIDTH - ending.length)}${ending}`);
}

const getKey = ({ iWine }: UserWine) => String(iWine);

const Gap = () => {
  const { spacing } = useCustomTheme();
  return <View style={{ height: spacing.smaller }} />;
};

function UserCollection({ userId, scope }: { userId: number; scope: Scope }) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { bottom } = useSafeAreaInsets();
  const { data, loading, reload } = useUserWines(userId, STATES[scope]);
  useTitle(userId, scope);

  if (loading) return <LoadingSpinner />;
  if (!data) {
    return (
      <FailedLoad
        icon="CollectionNone"
        message={formatMessage(messages.failed)}
        onRetry={userId ? reload : undefined}
        title={formatMessage(messages.failedTitle)}
      />
    );
  }
  if (!data.length) {
    return (
      <EmptyScreen
        icon="CollectionNone"
        message={formatMessage(messages.empty)}
        title={formatMessage(emptyTitles[scope])}
      />
    );
  }
  return (
    <FlatList
      contentContainerStyle={[styles.list, { paddingBottom: bottom + theme.spacing.base }]}
      data={data}
      ItemSeparatorComponent={Gap}
      keyExtractor={getKey}
      renderItem={({ item }) => <WineData {...item} fullwidth={false} pressable />}
      style={styles.screen}
    />
  );
}

export const UserCollectionScreen = withRouteParams(
  { userId: integer, scope: oneOf(['pending', 'consumed', 'cellar'] as const) },
  UserCollection,
);

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.background, flex: 1 },
  list: { padding: spacing.base },
}));
