import { Stack } from 'expo-router';

import { CATEGORIES } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';

const screenOptions = {
  headerShown: false,
  presentation: 'card',
  animation: 'slide_from_right',
  gestureDirection: 'horizontal',
  fullScreenGestureEnabled: true,
} as const;

const paramsOf = (screenName: string) => ({
  analyticsMeta: JSON.stringify({ screen_name: screenName, category: CATEGORIES.CONSUME }),
});

/** The stack inside the sheet that asks about a wine just drunk. */
export const WhatDidYouThinkLayout = () => (
  <Stack initialRouteName="whatDidYouThinkSheet" screenOptions={screenOptions}>
    <Stack.Screen name="whatDidYouThinkSheet" initialParams={paramsOf(ROUTES.WHAT_DID_YOU_THINK_SHEET)} />
    <Stack.Screen name="consumptionNoteSheet" initialParams={paramsOf(ROUTES.CONSUMPTION_NOTE_SHEET)} />
  </Stack>
);
