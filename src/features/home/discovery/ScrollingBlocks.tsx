import { startTransition, useEffect, useRef, useState, type Ref, type RefObject } from 'react';
import { View } from 'react-native';

import type { DiscoveryItem } from '@/api/records/discovery';
import type { MemberSummary } from '@/api/records/member';
import { ROUTES } from '@/constants/routes';
import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { useRetryWhenOnline } from '@/design-system/callouts/useRetryWhenOnline';
import { Card } from '@/design-system/cards/Card';
import { listStyles } from '@/design-system/text/listStyles';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { ProfileTile } from '@/widgets/members/ProfileTile';

import { useIsCollectionLoading } from '../collectionBlock/useIsCollectionLoading';
import { TileRow } from '../TileRow';
import { describeItems, fetchItems, type DiscoveryData } from './discoveryItems';
import { TILE, type HomeBlock } from './homeBlocks';
import { RecommendedWineTile } from './RecommendedWineTile';

/** Usually covers the whole response: a taller tile that rendered later would push down everything below the block. */
const INITIAL_TILES = 12;

type ScrollingBlocksProps = Pick<HomeBlock, 'endpoint' | 'header' | 'subheader' | 'tile' | 'fallbackData'> & {
  index: number;
  /** Receives the analytics data, which is tracked when the member scrolls to the block. */
  dataRef: RefObject<DiscoveryData>;
  /** `null` while the block is loading. */
  ref?: Ref<View>;
};

/** A horizontal list of wines or members. Shows nothing if there are none. */
export function ScrollingBlocks({
  index: verticalIndex,
  endpoint,
  header,
  subheader,
  tile,
  fallbackData,
  dataRef,
  ref,
}: ScrollingBlocksProps) {
  const styles = getStyles(useCustomTheme());
  const [items, setItems] = useState<DiscoveryItem[]>();
  const hasLoaded = useRef(false);
  const [attempt, setAttempt] = useState(0);
  // The home screen stays mounted for days: after a start without a connection, its blocks would be missing as long.
  useRetryWhenOnline(() => {
    if (!hasLoaded.current) setAttempt((last) => last + 1);
  });

  useEffect(() => {
    let isCurrent = true;
    void fetchItems(endpoint).then((loaded) => {
      if (!isCurrent) return;
      hasLoaded.current = !!loaded;
      const shown = loaded ?? fallbackData ?? [];
      dataRef.current = describeItems(shown);
      // A transition, so that presses don't wait for a dozen tiles to render.
      startTransition(() => setItems(shown));
    });
    return () => {
      isCurrent = false;
    };
  }, [attempt, dataRef, endpoint, fallbackData]);

  const cardStyle = [styles.card, tile === TILE.ProfileTile && styles.alternate];
  if (!items) {
    return (
      <Card style={cardStyle}>
        <Waiting />
      </Card>
    );
  }

  const discoveryFeed = `Discovery Feed: ${header}`;
  const renderTile = (item: DiscoveryItem, horizontalIndex: number) => {
    const place = { discoveryFeed, horizontalIndex, verticalIndex };
    if (tile === TILE.WineTile) return <RecommendedWineTile {...item} {...place} />;
    if (tile !== TILE.ProfileTile) return null;
    return (
      <ProfileTile {...(item as MemberSummary)} analyticsMeta={{ screen_name: ROUTES.HOME, ...place }} type="follow" />
    );
  };

  return (
    <View ref={ref}>
      {items.length > 0 && (
        <Card style={cardStyle}>
          <View>
            <Text accessibilityRole="header" variant="headlineMedium">
              {header}
            </Text>
            <Text variant="bodySmall">{subheader}</Text>
          </View>
          <TileRow
            data={items}
            initialNumToRender={INITIAL_TILES}
            keyExtractor={({ iWine, iUser }, place) => `${place}-${iWine ?? iUser}`}
            renderItem={({ item, index }) => renderTile(item, index)}
          />
        </Card>
      )}
    </View>
  );
}

/** Shows no spinner while the collection above has one. */
function Waiting() {
  const styles = getStyles(useCustomTheme());
  return <View style={styles.waiting}>{!useIsCollectionLoading() && <ActivityIndicator />}</View>;
}

const getStyles = themed(({ colors, spacing }) => ({
  card: {
    gap: spacing.baseAndAHalf,
    marginTop: listStyles.cardListSeparator.height,
    // The tiles clip themselves. If the card did, browsers wouldn't load a photo before its tile is visible.
    overflow: 'visible',
  },
  alternate: { backgroundColor: colors.gray[100] },
  waiting: { height: 200, justifyContent: 'center' },
}));
