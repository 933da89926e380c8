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

// Both read the bottles themselves, so that the screen around them doesn't re-render when one changes.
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
      {/* First in the focus order and for screen readers. Its `zIndex` still puts it above the list. */}
      <AnimatedHeaderContainer onLayout={measureHeader} ref={header} scrollMultiplier={isMotionReduced ? 0 : 1}>
        <AnimatedFilterShortcuts>
          <FilterShortcuts />
        </AnimatedFilterShortcuts>
        <Headers />
      </AnimatedHeaderContainer>
      <Animated.View style={listPosition}>
        <Wines
          // This much of the list is below the screen until the header has slid away.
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

/**
 * Mounts before its content is due, because `useSearchOnOpening` resets searches that are older than its mount: the
 * camera above the list may finish one in between.
 */
const SearchedScope = ({ isDue }: { isDue: boolean }) => useSearchOnOpening() && isDue && <ScopeContent />;

export const CellarScope = withConfirmationModal(function CellarScope() {
  const scope = useAppSelector(selectScope);
  const isFocused = useIsScreenFocused();
  // Defers the content of a prerendered screen, so that presses take priority.
  const isDue = useDeferredValue(true, isFocused);
  // Each scope gets its own list: a reused one would first show the wines of the previous scope.
  return (
    <AreLabelsVisible value={isFocused}>
      <SearchedScope isDue={isFocused || isDue} key={scope} />
    </AreLabelsVisible>
  );
});

const getStyles = themed(({ colors }) => ({
  screen: {
    backgroundColor: colors.background,
    flex: 1,
    overflow: 'hidden',
    // The list extends below the screen. With `hidden`, browsers would scroll the screen to a focused element there.
    ...({ overflowX: 'clip', overflowY: 'clip' } as ViewStyle),
  },
}));
