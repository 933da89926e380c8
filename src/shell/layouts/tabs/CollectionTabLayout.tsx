import { Stack } from 'expo-router';

import { CATEGORIES } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { CollectionScreenHeader } from '@/features/collection/scope/CollectionScreenHeader';

import { sectionHeader } from '../headers';
import { analyticsParams } from '../initialParams';
import { sharedScreens } from './sharedScreens';

const scopeParams = {
  previousScreen: ROUTES.CELLAR_LANDING,
  ...analyticsParams({ screen_name: ROUTES.CELLAR_SCOPE, category: CATEGORIES.MY_WINES }),
};

export const CollectionTabLayout = () => (
  <Stack initialRouteName="landing">
    <Stack.Screen name="landing" options={{ title: 'Collection', header: sectionHeader, headerShadowVisible: false }} />
    <Stack.Screen name="scope" options={{ header: () => <CollectionScreenHeader /> }} initialParams={scopeParams} />
    {sharedScreens()}
  </Stack>
);
