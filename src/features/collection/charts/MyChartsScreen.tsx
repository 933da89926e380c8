import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';

import { FailedScreen } from '@/design-system/callouts/FailedScreen';
import { Loading } from '@/design-system/scaffolding/Loading';
import { CELLAR_SCOPE_ICONS } from '@/features/wine/identity/cellarScopeIcons';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ failed: { defaultMessage: 'Unable to load your charts', id: 'dLeczOZu' } });

type Tiles = Partial<typeof import('./ChartTiles')>;

/**
 * What the service knows of the member's cellar as a whole. Few members open the charts, so what draws them stays out
 * of the app's start; browsers fetch it now, which may fail.
 */
export function MyChartsScreen() {
  const { formatMessage } = useIntl();
  const [tiles, setTiles] = useState<Tiles>();
  const [attempts, setAttempts] = useState(1);

  useEffect(() => {
    import('./ChartTiles').then(setTiles, () => setTiles({}));
  }, [attempts]);

  const retry = () => {
    setTiles(undefined);
    setAttempts(attempts + 1);
  };

  if (!tiles) return <Loading />;
  const { ChartTiles } = tiles;
  return ChartTiles ? (
    <ChartTiles />
  ) : (
    <FailedScreen icon={CELLAR_SCOPE_ICONS.cellar} onRetry={retry} title={formatMessage(messages.failed)} />
  );
}
