import { useEffect, useState } from 'react';
import type { ListRenderItemInfo } from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import type { MemberSummary } from '@/api/records/member';
import { CATEGORIES } from '@/constants/analytics';
import { HorizontalScrollBlock } from '@/design-system/scaffolding/HorizontalScrollBlock';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { selectRecommendedConnections } from '@/store/members/connectionSelectors';
import { fetchRecommendedConnectionsThunk } from '@/store/members/connectionThunks';
import { upsertProfiles } from '@/store/members/userProfileSlice';
import { useAppDispatch, useAppSelector, type AppDispatch } from '@/store/store';

import { ProfileTile } from './ProfileTile';

async function fetchRecommendations(dispatch: AppDispatch) {
  const action = await dispatch(fetchRecommendedConnectionsThunk());
  if (fetchRecommendedConnectionsThunk.fulfilled.match(action) && action.payload.length) {
    dispatch(upsertProfiles(action.payload));
  }
}

type RecommendedConnectionsProps = {
  profileTileType?: 'follow' | 'friend';
  analyticsMeta?: AnalyticsMeta;
};

/** Members recommended by the service, in a horizontal list. Screens that use it need `withConfirmationModal`. */
export function RecommendedConnections({ profileTileType = 'follow', analyticsMeta }: RecommendedConnectionsProps) {
  const styles = getStyles(useCustomTheme());
  const dispatch = useAppDispatch();
  const members = useAppSelector(selectRecommendedConnections);
  const [isLoading, setIsLoading] = useState(true);

  useEffect(() => {
    void fetchRecommendations(dispatch).then(() => setIsLoading(false));
  }, [dispatch]);

  if (isLoading) return <LoadingSpinner size="card" />;

  const renderItem = ({ item, index }: ListRenderItemInfo<MemberSummary>) => (
    <ProfileTile
      {...item}
      analyticsMeta={{ horizontalIndex: index, category: CATEGORIES.SOCIAL, ...analyticsMeta }}
      type={profileTileType}
    />
  );
  return (
    <HorizontalScrollBlock
      contentContainerStyle={styles.tiles}
      data={members}
      keyExtractor={({ iUser }) => String(iUser)}
      renderItem={renderItem}
    />
  );
}

const getStyles = themed(({ spacing }) => ({
  // Centres the tiles if they don't fill the row, like the empty state above them.
  tiles: { flexGrow: 1, gap: spacing.base, justifyContent: 'center', padding: spacing.large },
}));
