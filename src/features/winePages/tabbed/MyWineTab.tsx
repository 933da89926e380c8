/*
 * Stacks the like and dislike control and the four cards with the member's own data on one wine.
 * The bottle, valuation and note cards receive the whole record, while the drinking window card
 * needs only the id and loads the rest itself.
 */
import { View } from 'react-native';

import type { Wine } from '@/api/records/wine';
import { EVENTS } from '@/constants/analytics';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { LikeDislikeWine } from '../LikeDislikeWine';
import { MyBottlesCard } from './MyBottlesCard';
import { MyDrinkingWindowCard } from './MyDrinkingWindowCard';
import { MyPrivateNoteCard } from './MyPrivateNoteCard';
import { MyValuationCard } from './MyValuationCard';
import { useTrackCardPress } from './useTrackCardPress';

export function MyWineTab({ wine }: { wine: Wine }) {
  const styles = getStyles(useCustomTheme());
  // Needed for the drinking window card alone, which takes its tracking as a callback. The other
  // three cards call this hook themselves and add the pressed part to the label.
  const trackPress = useTrackCardPress();
  return (
    <View style={[containerStyles.maxWidthContainer, styles.cards]} testID="wine-details">
      <LikeDislikeWine isResponsive={false} wineId={wine.iWine} />
      <MyBottlesCard wine={wine} />
      <MyDrinkingWindowCard
        iWine={wine.iWine}
        onPressDrinkingWindowAnalytics={() => trackPress(EVENTS.PRESS_MY_DRINKING_WINDOW_CARD, 'MyDrinkingWindowCard')}
      />
      <MyValuationCard wine={wine} />
      <MyPrivateNoteCard wine={wine} />
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({ cards: { gap: spacing.large, padding: spacing.large } }));
