import type { WineGroup } from '@/store/collection/model/wines/createWine';

import { CollectionListCallouts } from './CollectionListCallouts';
import { SectionListHeader } from './SectionListHeader';

export const MyCellarWineListHeaders = ({ bottles }: { bottles: readonly WineGroup[] }) => (
  <>
    <SectionListHeader bottles={bottles} />
    <CollectionListCallouts />
  </>
);
