import type { ComponentProps } from 'react';

import type { JsStack } from './JsStack';

type CardOptions = Extract<ComponentProps<typeof JsStack>['screenOptions'], object>;

const timing = { animation: 'timing', config: { duration: 200 } } as const;

/** The screen slides in from the bottom while it fades in. Stacks drawn by the platform take the slide alone. */
export const opacityTransition = {
  animation: 'slide_from_bottom',
  transitionSpec: { open: timing, close: timing },
  cardStyleInterpolator: ({ current, layouts }) => ({
    cardStyle: {
      opacity: current.progress,
      transform: [
        { translateY: current.progress.interpolate({ inputRange: [0, 1], outputRange: [layouts.screen.height, 0] }) },
      ],
    },
  }),
} as const satisfies CardOptions;
