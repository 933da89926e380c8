import { StyleSheet } from 'react-native';

import { getIsTabletDevice } from '@/platform/deviceType';

import { RESPONSIVE_CONTENT_MAX_WIDTH } from '../text/layout';
import { globalColorsTokens } from '../theme/colors';
import { Spacing } from '../theme/spacing';

const isTablet = getIsTabletDevice();
const { gray, white } = globalColorsTokens;

/** Evaluated once, at first use: resizing a browser window later doesn't change them. */
export const formStyles = StyleSheet.create({
  /** Background of a screen with cards. */
  background: { backgroundColor: isTablet ? gray[50] : white, flex: 1 },
  screenContainer: {
    backgroundColor: isTablet ? gray[50] : white,
    flexGrow: 1,
    gap: Spacing.smaller,
    paddingTop: isTablet ? Spacing.base : 0,
  },
  formContainer: {
    alignItems: 'center',
    backgroundColor: gray[50],
    gap: isTablet ? Spacing.base : Spacing.smaller,
  },
  /** Separates the first card from the header on tablets, where cards have rounded corners in landscape. */
  belowHeader: { paddingTop: isTablet ? Spacing.base : 0 },
  /** The wine at the top of a bottle or note form. */
  wineContext: {
    borderTopColor: gray[200],
    borderTopWidth: isTablet ? Spacing.hairline : 0,
    // Edge to edge on phones, like the sections below it.
    ...(!isTablet && { borderLeftWidth: 0, borderRightWidth: 0 }),
    maxWidth: isTablet ? RESPONSIVE_CONTENT_MAX_WIDTH : '100%',
    width: '100%',
  },
  section: { gap: Spacing.large, justifyContent: 'flex-start' },
});
