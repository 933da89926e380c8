import type { ReactNode } from 'react';

import { selectBottlesStatus } from '@/store/collection/cellarSelectors';
import { useAreBottlesKnown } from '@/store/collection/useAreBottlesKnown';
import { useFetchMyCellar } from '@/store/collection/useFetchMyCellar';
import { useAppSelector } from '@/store/store';

import { BottlesToCome, type RenderWine } from './BottlesToCome';

type WhenCollectedProps = { wineId: number; renderWine: RenderWine; children: ReactNode };

/**
 * For forms that start with what the collection says of their bottles: after a reload it has still to come. They stay
 * open, with all that was typed, while an empty collection is loaded again.
 */
export function WhenCollected({ children, ...wine }: WhenCollectedProps) {
  const status = useAppSelector(selectBottlesStatus);
  const { refetchMyCellar } = useFetchMyCellar();
  if (useAreBottlesKnown()) return children;
  return (
    <BottlesToCome
      {...wine}
      hasFailed={status === 'failed'}
      isLoading={status === 'loading'}
      retry={() => void refetchMyCellar()}
    />
  );
}
