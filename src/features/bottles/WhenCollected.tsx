import { useState, type ReactNode } from 'react';

import { selectBottlesStatus } from '@/store/collection/cellarSelectors';
import { useFetchMyCellar } from '@/store/collection/useFetchMyCellar';
import { useAppSelector } from '@/store/store';

import { BottlesToCome } from './BottlesToCome';

/**
 * For forms that start with what the collection says of their bottles: after a reload it has still to come. They stay
 * open, with all that was typed, while an empty collection is loaded again.
 */
export function WhenCollected({ children }: { children: ReactNode }) {
  const status = useAppSelector(selectBottlesStatus);
  const { refetchMyCellar } = useFetchMyCellar();
  const [isKnown, setIsKnown] = useState(status === 'succeeded');
  if (!isKnown && status === 'succeeded') setIsKnown(true);
  if (isKnown) return children;
  return <BottlesToCome hasFailed isLoading={status === 'loading'} retry={() => void refetchMyCellar()} />;
}
