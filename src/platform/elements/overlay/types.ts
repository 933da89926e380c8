import type { ReactNode } from 'react';
import type { TextInput, View, ViewProps } from 'react-native';

/** Fills its parent unless given a `style`. */
export type CoveredPartProps = Pick<ViewProps, 'onLayout' | 'style'> & { isCovered: boolean; children: ReactNode };

export type OverlayProps = {
  /** Set while the layer slides away: content below that isn't `inert` yet stays interactive. */
  isLeaving?: boolean;
  /** Runs on the back key, in browsers on Escape. */
  onLeave: () => void;
  children: ReactNode;
};

/** Sets the `inert` attribute in browsers. */
export type SetInert = (part: View | null, isInert: boolean) => void;

/** Focuses a field, or in browsers lets it have the focus next if a closing sheet still covers it. */
export type FocusField = (field: TextInput | null) => void;
