import { Stack } from 'expo-router';

import { ROUTES } from '@/constants/routes';

import { consumeParams } from '../initialParams';

const screenOptions = {
  headerShown: false,
  presentation: 'card',
  animation: 'slide_from_right',
  gestureDirection: 'horizontal',
  fullScreenGestureEnabled: true,
} as const;

export const WhatDidYouThinkLayout = () => (
  <Stack initialRouteName="whatDidYouThinkSheet" screenOptions={screenOptions}>
    <Stack.Screen name="whatDidYouThinkSheet" initialParams={consumeParams(ROUTES.WHAT_DID_YOU_THINK_SHEET)} />
    <Stack.Screen name="consumptionNoteSheet" initialParams={consumeParams(ROUTES.CONSUMPTION_NOTE_SHEET)} />
  </Stack>
);
