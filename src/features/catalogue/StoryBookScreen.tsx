import { lazy, Suspense } from 'react';
import { View } from 'react-native';

import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { NotFoundScreen } from '@/navigation/NotFoundScreen';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { configuration } from '@/platform/configuration';

// An empty module in builds without the catalogue.
const Catalogue = lazy(() => import('../../../.storybook'));

/** The design system's catalogue. Loaded when the screen opens, not when the app starts. */
export function StoryBookScreen() {
  const { height } = useTabBarVisibility();
  if (!configuration.features.enableStorybook) return <NotFoundScreen />;

  return (
    <View style={{ flex: 1, paddingBottom: height }}>
      <Suspense fallback={<LoadingSpinner />}>
        <Catalogue />
      </Suspense>
    </View>
  );
}
