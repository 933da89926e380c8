import { createStore } from '../store/store';
import { fillStore } from './startingData';

const repeated = (values: string[]) => {
  const folded = values.map((value) => value.toLowerCase());
  return folded.filter((value, index) => folded.indexOf(value) !== index);
};

test.each(['2024-02-29', '2025-06-15', '2026-01-01'])('the starting data of %s is consistent', (today) => {
  const store = createStore(today);
  fillStore(store);
  const { members, relations, purchases, bottles, notes, comments, messages } = store;

  expect(repeated(members.all().map(({ Name }) => Name))).toEqual([]);
  expect(repeated(members.all().map(({ Email }) => Email))).toEqual([]);
  expect(relations.all().filter(({ from, to }) => from === to || !members.get(from) || !members.get(to))).toEqual([]);

  const isAhead = (date: string | undefined) => date !== undefined && date.slice(0, today.length) > today;
  expect(purchases.all().filter(({ PurchaseDate }) => isAhead(PurchaseDate))).toEqual([]);
  expect(notes.all().filter(({ TastingDate }) => isAhead(TastingDate))).toEqual([]);
  expect(comments.all().filter(({ PostedDate }) => isAhead(PostedDate))).toEqual([]);
  const impossible = bottles.all().filter(({ iPurchase, DeliveryDate = '9999', ConsumptionDate }) => {
    const { PurchaseDate = '' } = purchases.get(iPurchase) ?? {};
    return DeliveryDate < PurchaseDate || isAhead(ConsumptionDate) || (ConsumptionDate ?? '9999') < PurchaseDate;
  });
  expect(impossible).toEqual([]);

  expect(notes.all().filter(({ iUser, votes }) => votes.includes(iUser))).toEqual([]);

  // Comments are later than their notes, messages later than the reported comments, and inbox links have a target.
  const early = comments
    .all()
    .filter(({ iNote, PostedDate }) => PostedDate < (notes.get(iNote)?.TastingDate ?? '9999').slice(0, today.length));
  expect(early).toEqual([]);
  const untold = messages.all().filter(({ createdAt, content: { payload } }) => {
    const iNote = Number(new URLSearchParams(payload.link?.split('?')[1]).get('iNote'));
    const day = new Date(createdAt).toISOString().slice(0, today.length);
    const hasComment = comments
      .where('iNote', iNote)
      .some((one) => members.get(one.iUser)?.Name === payload.commenterName && one.PostedDate < day);
    return iNote > 0 && !hasComment;
  });
  expect(untold).toEqual([]);
  const links = messages.all().flatMap(({ content }) => content.payload.link ?? []);
  const targets = links.flatMap((link) => {
    const query = new URLSearchParams(link.split('?')[1]);
    const iNote = query.get('iNote');
    const userId = query.get('userId');
    return [...(iNote ? [notes.get(Number(iNote))] : []), ...(userId ? [members.get(Number(userId))] : [])];
  });
  expect(targets.length).toBeGreaterThan(3);
  expect(targets).not.toContain(undefined);
});
