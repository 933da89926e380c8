import { lazy, Suspense } from 'react';
import { View } from 'react-native';

import { NotFoundScreen } from '@/navigation/NotFoundScreen';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { configuration } from '@/platform/configuration';

// Builds without the feature leave the module out; importing it then gives an empty one.
const Catalogue = lazy(() => import('../../../.storybook'));

/** The catalogue of the design system. It loads as the screen opens, never with the app. */
export function StoryBookScreen() {
  const { height } = useTabBarVisibility();
  if (!configuration.features.enableStorybook) return <NotFoundScreen />;

  return (
    <View style={{ flex: 1, paddingBottom: height }}>
      <Suspense fallback={null}>
        <Catalogue />
      </Suspense>
    </View>
  );
}
