import { StyleSheet } from 'react-native';

import { getIsTabletDevice, getIsTabletLandscape } from '@/platform/deviceType';

import { Spacing } from '../theme/spacing';

const isTablet = getIsTabletDevice();
const isLandscape = getIsTabletLandscape();
const screenEdge = isTablet ? Spacing.larger : Spacing.large;

/** Evaluated once, at first use: a tablet that is rotated later keeps them. */
export const listStyles = StyleSheet.create({
  cardListSeparator: { height: isTablet ? Spacing.base : Spacing.smaller },
  horizontalCardListSeparator: { width: Spacing.large },
  topItemCardList: { borderTopWidth: isLandscape ? Spacing.hairline : 0, marginTop: isLandscape ? Spacing.base : 0 },
  /** Extends to both screen edges, with the first tile aligned to the content above. */
  horizontalScrollingTiles: { marginHorizontal: -screenEdge, paddingLeft: screenEdge },
  horizontalListFooter: { width: screenEdge },
});
