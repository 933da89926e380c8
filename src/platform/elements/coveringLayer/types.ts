import type { ReactNode } from 'react';
import type { View, ViewProps } from 'react-native';

/** It fills its parent unless given a style. */
export type CoveredPartProps = Pick<ViewProps, 'onLayout' | 'style'> & { isCovered: boolean; children: ReactNode };

export type CoveringLayerProps = {
  /** It already slides away: what lies below belongs to the member again. */
  isLeaving?: boolean;
  /** Runs when the member turns back in the system's own way. */
  onLeave: () => void;
  children: ReactNode;
};

/** Shuts a part of a screen off from the keyboard, or opens it again. */
export type SetInert = (part: View | null, isInert: boolean) => void;
