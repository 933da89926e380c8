import { useDeferredValue, type ComponentProps } from 'react';
import type { ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { KeyboardDismiss } from '@/design-system/keyboard/KeyboardDismiss';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useIsScreenFocused } from '@/navigation/currentRoute/useIsScreenFocused';
import { selectScope } from '@/store/collection/cellarSelectors';
import { useAppSelector } from '@/store/store';
import { AreLabelsVisible } from '@/widgets/wine/identity/LabelThumbnail';

import { ChatWithMyCellarFloatingActionButton } from '../ChatWithMyCellarFloatingActionButton';
import { useFilteredBottles } from '../FilteredBottlesProvider';
import { MyCellarWineListHeaders } from '../scopeList/MyCellarWineListHeaders';
import { MyCellarWineSectionList } from '../scopeList/MyCellarWineSectionList';
import { useSearchOnOpening } from '../scopeList/useSearchOnOpening';
import { FilterShortcuts } from '../shortcuts/FilterShortcuts';
import { AnimatedFilterShortcuts } from './AnimatedFilterShortcuts';
import { AnimatedHeaderContainer } from './AnimatedHeaderContainer';
import { useSlidingHeader } from './useSlidingHeader';

// Both ask for the bottles themselves, so that the screen around them isn't drawn anew when one changes.
const Headers = () => <MyCellarWineListHeaders bottles={useFilteredBottles().bottles} />;
const Wines = (props: Omit<ComponentProps<typeof MyCellarWineSectionList>, 'bottles'>) => (
  <MyCellarWineSectionList {...props} bottles={useFilteredBottles().bottles} />
);

function ScopeContent() {
  const styles = getStyles(useCustomTheme());
  const { header, headerHeight, isMotionReduced, listPosition, measureHeader, followScroll, followProgrammaticScroll } =
    useSlidingHeader();
  return (
    <KeyboardDismiss style={styles.screen}>
      {/* First for the keyboard and screen readers; it lies above the list all the same. */}
      <AnimatedHeaderContainer onLayout={measureHeader} ref={header} scrollMultiplier={isMotionReduced ? 0 : 1}>
        <AnimatedFilterShortcuts>
          <FilterShortcuts />
        </AnimatedFilterShortcuts>
        <Headers />
      </AnimatedHeaderContainer>
      <Animated.View style={listPosition}>
        <Wines
          // Of the list so much lies below the screen until the header has gone.
          contentInsetBottom={headerHeight}
          onJump={isMotionReduced ? undefined : followProgrammaticScroll}
          onScroll={isMotionReduced ? undefined : followScroll}
          renderHeaderComponents={false}
          scrollEventThrottle={8}
        />
      </Animated.View>
      <ChatWithMyCellarFloatingActionButton />
    </KeyboardDismiss>
  );
}

const SearchedScope = () => useSearchOnOpening() && <ScopeContent />;

/** One scope of the member's collection. */
export const CellarScope = withConfirmationModal(function CellarScope() {
  const scope = useAppSelector(selectScope);
  const isFocused = useIsScreenFocused();
  // Drawn ahead of its opening, it lets every press go first.
  const isDue = useDeferredValue(true, isFocused);
  // Another scope has a list of its own: the one drawn before would still show the last one's wines at first.
  return isFocused || isDue ? (
    <AreLabelsVisible value={isFocused}>
      <SearchedScope key={scope} />
    </AreLabelsVisible>
  ) : null;
});

const getStyles = themed(({ colors }) => ({
  screen: {
    backgroundColor: colors.background,
    flex: 1,
    overflow: 'hidden',
    // The list reaches below the screen, and a browser would scroll the whole screen up to what has the focus there.
    ...({ overflowX: 'clip', overflowY: 'clip' } as ViewStyle),
  },
}));
