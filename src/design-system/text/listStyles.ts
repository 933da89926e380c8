import { StyleSheet } from 'react-native';

import { getIsTabletDevice, getIsTabletLandscape } from '@/platform/deviceType';

import { Spacing } from '../theme/spacing';

const isTablet = getIsTabletDevice();
const isLandscape = getIsTabletLandscape();
const screenEdge = isTablet ? Spacing.larger : Spacing.large;

/** Chosen once, as the app starts: a tablet that is turned later keeps them. */
export const listStyles = StyleSheet.create({
  cardListSeparator: { height: isTablet ? Spacing.base : Spacing.smaller },
  horizontalCardListSeparator: { width: Spacing.large },
  topItemCardList: { borderTopWidth: isLandscape ? Spacing.hairline : 0, marginTop: isLandscape ? Spacing.base : 0 },
  /** Runs to both screen edges while the first tile stays in line with the content above. */
  horizontalScrollingTiles: { marginHorizontal: -screenEdge, paddingLeft: screenEdge },
  horizontalListFooter: { width: screenEdge },
});
