import type { ComponentProps } from 'react';

import type { JsStack } from './JsStack';

type CardOptions = Extract<ComponentProps<typeof JsStack>['screenOptions'], object>;

const timing = { animation: 'timing', config: { duration: 200 } } as const;

/** Slides in from the bottom while fading in. Native stacks only slide. */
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
