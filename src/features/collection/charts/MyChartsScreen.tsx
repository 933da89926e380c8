import { lazy, Suspense } from 'react';

import { Loading } from '@/design-system/scaffolding/Loading';

// Few members open the charts: what draws them stays out of the app's start.
const ChartTiles = lazy(async () => ({ default: (await import('./ChartTiles')).ChartTiles }));

/** What the service knows of the member's cellar as a whole. */
export const MyChartsScreen = () => (
  <Suspense fallback={<Loading />}>
    <ChartTiles />
  </Suspense>
);
