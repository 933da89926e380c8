import { binSort } from '../responses/places';
import type { Store } from '../store/store';

const added = <Row>(rows: Row[], row: Row, isSame: (one: Row) => boolean) =>
  rows.some(isSame) ? rows : [...rows, row];

/** Adds new names to the lists that forms offer. They stay there when the bottles are moved. */
export function savePlaceNames(
  { members }: Store,
  iUser: number,
  { Location, Bin, StoreName }: { Location?: string; Bin?: string; StoreName?: string },
) {
  const member = members.get(iUser);
  if (!member) return;
  const { bins, locations, stores } = member;
  members.put({
    ...member,
    locations: Location ? added(locations, Location, (one) => one === Location) : locations,
    stores: StoreName ? added(stores, StoreName, (one) => one === StoreName) : stores,
    bins:
      Location && Bin
        ? added(bins, { Bin, Location, BinSort: binSort(Bin) }, (one) => one.Bin === Bin && one.Location === Location)
        : bins,
  });
}
