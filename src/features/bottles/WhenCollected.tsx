import { useState, type ReactNode } from 'react';
import { View } from 'react-native';

import { formStyles } from '@/design-system/forms/formStyles';
import { LoadingOnTop } from '@/design-system/scaffolding/LoadingOnTop';
import { selectBottlesStatus } from '@/store/collection/cellarSelectors';
import { useFetchMyCellar } from '@/store/collection/useFetchMyCellar';
import { useAppSelector } from '@/store/store';

import { NoBottles } from './NoBottles';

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
  return (
    <View style={formStyles.ground}>
      {status === 'loading' ? <LoadingOnTop /> : <NoBottles hasFailed onRetry={() => void refetchMyCellar()} />}
    </View>
  );
}
