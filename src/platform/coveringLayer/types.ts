import type { ReactNode } from 'react';

export type CoveredPartProps = { isCovered: boolean; children: ReactNode };

export type CoveringLayerProps = {
  /** Runs when the member turns back in the system's own way. */
  onLeave: () => void;
  children: ReactNode;
};
