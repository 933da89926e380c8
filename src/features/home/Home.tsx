import { useScrollToTop } from 'expo-router/react-navigation';
import { useRef } from 'react';
import { ScrollView } from 'react-native';

import { testHomeScreen } from '@/constants/testIds';
import { Card } from '@/design-system/cards/Card';
import { listStyles } from '@/design-system/text/listStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';

import { CollectionBlock } from './collectionBlock/CollectionBlock';

export function Home() {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { height } = useTabBarVisibility();
  const scroll = useRef<ScrollView>(null);
  useScrollToTop(scroll);
  return (
    <ScrollView
      contentContainerStyle={{ paddingBottom: height + theme.spacing.large }}
      ref={scroll}
      style={styles.screen}
      testID={testHomeScreen}
    >
      <Card style={listStyles.topItemCardList}>
        <CollectionBlock />
      </Card>
    </ScrollView>
  );
}

const getStyles = themed(({ colors }) => ({ screen: { backgroundColor: colors.background, flex: 1 } }));
