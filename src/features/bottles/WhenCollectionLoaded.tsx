import type { ReactNode } from 'react';

import { selectBottlesStatus } from '@/store/collection/cellarSelectors';
import { useAreBottlesLoaded } from '@/store/collection/useAreBottlesLoaded';
import { useFetchMyCellar } from '@/store/collection/useFetchMyCellar';
import { useAppSelector } from '@/store/store';

import { BottlesPlaceholder, type RenderWine } from './BottlesPlaceholder';

type WhenCollectionLoadedProps = { wineId: number; renderWine: RenderWine; children: ReactNode };

/**
 * For forms whose initial values come from the collection, which isn't loaded yet after a reload. Once shown, they
 * stay mounted and keep their input while an empty collection is refetched.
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
