import type { ReactNode } from 'react';

import { selectBottlesStatus } from '@/store/collection/cellarSelectors';
import { useAreBottlesLoaded } from '@/store/collection/useAreBottlesLoaded';
import { useFetchMyCellar } from '@/store/collection/useFetchMyCellar';
import { useAppSelector } from '@/store/store';

import { BottlesPlaceholder, type RenderWine } from './BottlesPlaceholder';

type WhenCollectionLoadedProps = { wineId: number; renderWine: RenderWine; children: ReactNode };

/**
 * For forms that start with what the collection says of their bottles: after a reload it has still to come. They stay
 * open, with all that was typed, while an empty collection is loaded again.
 */
export function WhenCollectionLoaded({ children, ...wine }: WhenCollectionLoadedProps) {
  const status = useAppSelector(selectBottlesStatus);
  const { refetchMyCellar } = useFetchMyCellar();
  if (useAreBottlesLoaded()) return children;
  return (
    <BottlesPlaceholder
      {...wine}
      hasFailed={status === 'failed'}
      isLoading={status === 'loading'}
      retry={() => void refetchMyCellar()}
    />
  );
}
