import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';

import { CollectionListCallouts } from './CollectionListCallouts';
import { SectionListHeader } from './SectionListHeader';

export const MyCellarWineListHeaders = ({ bottles }: { bottles: readonly CollectionWine[] }) => (
  <>
    <SectionListHeader bottles={bottles} />
    <CollectionListCallouts />
  </>
);
