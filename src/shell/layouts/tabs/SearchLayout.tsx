import { Stack } from 'expo-router';

import { CATEGORIES } from '@/constants/analytics';

import { plainSubHeader } from '../headers';
import { analyticsParams } from '../initialParams';

export const SearchLayout = () => (
  <Stack initialRouteName="index" screenOptions={{ headerShadowVisible: false }}>
    <Stack.Screen
      name="index"
      options={{ title: 'Search', headerShown: false }}
      initialParams={analyticsParams({ category: CATEGORIES.SEARCH })}
    />
    <Stack.Screen name="labelSearchResults" options={{ title: 'Label Searches', header: plainSubHeader }} />
  </Stack>
);
