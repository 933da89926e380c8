import { binSort } from '../answers/places';
import type { Member } from '../store/records';
import type { Store } from '../store/store';

const added = <Row>(rows: Row[], row: Row, isSame: (one: Row) => boolean) =>
  rows.some(isSame) ? rows : [...rows, row];

/** Keeps what a request has named in the member's lists. */
export function rememberPlaces(
  { members }: Store,
  member: Member,
  { Location, Bin, StoreName }: { Location?: string; Bin?: string; StoreName?: string },
) {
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
