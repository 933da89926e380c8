import type { ReactNode } from 'react';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { formStyles } from '@/design-system/forms/formStyles';

import type { useWine } from '../useWine';
import { getWineCardFields } from './getWineCardFields';
import { WineData } from './WineData';

type WineOfFormProps = ReturnType<typeof useWine> & {
  iWine: number;
  /** Whether a press opens the wine's details. */
  pressable?: boolean;
  /** Stands in place of a wine that can't be loaded. Most forms do without. */
  fallback?: ReactNode;
};

/** The wine that a form is about. */
export function WineOfForm({ iWine, wine, imageUri, hasFetched, pressable, fallback = null }: WineOfFormProps) {
  if (!wine) return hasFetched ? fallback : <ActivityIndicator size="large" />;
  return (
    <WineData
      {...getWineCardFields(wine)}
      fullwidth
      iWine={iWine}
      imageUri={imageUri}
      pressable={pressable}
      style={formStyles.wineContext}
    />
  );
}
