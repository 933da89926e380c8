import type { WineBottleResponse } from '@/api/records/bottle';

import { HOLLIS } from '../../service/data/members';
import { fillStore } from '../../service/data/startingData';
import { bottleRows } from '../../service/responses/bottleRecords';
import { bottlesOfMember } from '../../service/responses/ownedBottles';
import { createStore } from '../../service/store/store';

/** Rows of the local service's member, repeated under other names because the service has few wines. */
export function createRows(count: number): WineBottleResponse[] {
  const store = createStore();
  fillStore(store);
  const viewer = { store, iUser: HOLLIS, member: store.members.get(HOLLIS)!, origin: '' };
  const json = Buffer.concat(bottleRows(viewer, bottlesOfMember(store, HOLLIS))).toString();
  const rows = JSON.parse(json) as WineBottleResponse[];

  return Array.from({ length: count }, (_, index) => {
    const row = rows[index % rows.length]!;
    const copy = Math.floor(index / rows.length);
    const toCopy = (id: number) => id * 100 + copy;
    return {
      ...row,
      iBottle: toCopy(row.iBottle),
      iPurchase: toCopy(row.iPurchase),
      iWine: toCopy(row.iWine),
      Wine: `${row.Wine} ${copy}`,
      SortWine: `${row.SortWine} ${copy}`,
      Producer: `${row.Producer} ${copy}`,
      Keywords: `${row.Keywords} ${copy}`,
      UPCInfo: JSON.stringify([{ UPCCode: String(toCopy(row.iWine)), Flagged: false }]),
    };
  });
}
