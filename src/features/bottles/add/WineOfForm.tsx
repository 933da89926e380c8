import { useState } from 'react';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { formStyles } from '@/design-system/forms/formStyles';
import { getWineCardFields } from '@/widgets/wine/cards/getWineCardFields';
import { WineData } from '@/widgets/wine/cards/WineData';
import { useWine } from '@/widgets/wine/useWine';

/** The wine to which the bottles will belong. The form can do without it. */
export function WineOfForm({ wineId }: { wineId: number }) {
  const { wine, imageUri, loading } = useWine({ iWine: wineId });
  const [hasStarted, setHasStarted] = useState(false);
  const [hasEnded, setHasEnded] = useState(false);
  // Later attempts run unseen: the form would jump under the member's finger.
  if (loading && !hasStarted) setHasStarted(true);
  if (hasStarted && !loading && !hasEnded) setHasEnded(true);

  if (wine)
    return (
      <WineData
        {...getWineCardFields(wine)}
        fullwidth
        iWine={wineId}
        imageUri={imageUri}
        style={formStyles.wineContext}
      />
    );
  return hasEnded ? null : <ActivityIndicator size="large" />;
}
