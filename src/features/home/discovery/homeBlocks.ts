import type { DiscoveryItem } from '@/api/records/discovery';

export const TILE = { WineTile: 'WineTile', ProfileTile: 'ProfileTile' } as const;

export type HomeBlock = {
  type: 'ScrollingBlock';
  header: string;
  subheader: string;
  tile: (typeof TILE)[keyof typeof TILE];
  endpoint?: string;
  /** Whether to track that the member has seen the block. */
  shouldTrackAnalytics: boolean;
  /** Shown if there is no endpoint, or its request fails. */
  fallbackData?: DiscoveryItem[];
};

const HOME_BLOCKS: HomeBlock[] = [
  {
    type: 'ScrollingBlock',
    header: 'Your Recent Wines',
    subheader: "Wines you've interacted with recently",
    tile: TILE.WineTile,
    endpoint: 'my/wines/recent',
    shouldTrackAnalytics: false,
  },
  {
    type: 'ScrollingBlock',
    header: 'From Your Community',
    subheader: 'Wines trending with people you follow',
    tile: TILE.WineTile,
    endpoint: 'my/recommendations/network',
    shouldTrackAnalytics: true,
  },
  {
    type: 'ScrollingBlock',
    header: 'Grow Your Community',
    subheader: 'Connect with others, discover new wines',
    tile: TILE.ProfileTile,
    endpoint: 'my/recommendations/users',
    shouldTrackAnalytics: true,
  },
  {
    type: 'ScrollingBlock',
    header: 'From Your Cellar',
    subheader: 'Wines drinking well from your collection',
    tile: TILE.WineTile,
    endpoint: 'my/recommendations/cellar',
    shouldTrackAnalytics: false,
  },
  {
    type: 'ScrollingBlock',
    header: 'Community Favorites',
    subheader: 'Wines popular with the community',
    tile: TILE.WineTile,
    endpoint: 'my/recommendations/wines',
    shouldTrackAnalytics: true,
  },
];

/** The blocks below the action tiles. Async, so that the first render doesn't wait for them. */
export const home = async (): Promise<HomeBlock[]> => HOME_BLOCKS;
