import type { ActingMember } from '@/api/records/activity';
import type { MemberSummary, UserProfile } from '@/api/records/member';

import { signIn, startService, type Client } from './testing/signIn';

const [HOLLIS, ARDEN] = [101, 111];

let hollis: Client;
let arden: Client;

beforeEach(async () => {
  const { service } = startService();
  hollis = await signIn(service);
  arden = await signIn(service, 'ardenfly');
});

const list = async (client: Client, path: string) =>
  (await client.get<MemberSummary[]>(path)).map(({ iUser }) => iUser);
const profile = (client: Client, iUser: number) => client.get<UserProfile>(`/social/user/${iUser}`);
const feed = (client: Client) =>
  client.post<ActingMember[]>('/my/activity/social', { beginDate: '2025-06-13', endDate: '2025-06-16' });

const buy = (client: Client) =>
  client.post('/bottles/cellar/wine/142020', {
    iSize: 4,
    quantity: 2,
    storeName: '',
    bottleNote: '',
    purchaseNote: '',
    bottleCost: null,
    bottleCostCurrency: '',
    deliveryState: 'delivered',
    purchaseDate: '2025-06-14',
    location: 'Shelf',
    bin: '',
  });

test('lets friends view a cellar until the friendship ends', async () => {
  const cellar = `/users/${ARDEN}/wines?bottleState=1&limit=50&offset=0`;
  await buy(arden);
  expect(await hollis.send('GET', cellar)).toMatchObject({ status: 403 });

  await hollis.post('/social/friend', { iUser: ARDEN });
  expect(await list(arden, '/my/friend_requests')).toEqual([HOLLIS]);
  expect(await list(hollis, '/my/friends')).not.toContain(ARDEN);

  await arden.post('/social/friend', { iUser: HOLLIS });
  expect(await list(arden, '/my/friend_requests')).toEqual([]);
  expect(await list(hollis, '/my/friends')).toContain(ARDEN);
  expect(await profile(hollis, ARDEN)).toMatchObject({ CanBrowseCellar: 1, Buddies: 1, Bottles: 2 });
  expect(await hollis.get(cellar)).toMatchObject({ Results: [{ iWine: 142020 }, { iWine: 142020 }] });

  await hollis.remove('/social/friend', { iUser: ARDEN });
  expect(await list(arden, '/my/friends')).toEqual([]);
  expect(await list(arden, '/my/friend_requests')).toEqual([]);
  expect(await profile(hollis, ARDEN)).toMatchObject({ CanBrowseCellar: 0, iBuddyGiven: 0, iBuddyReceived: 0 });
});

test('ignores a declined request until one side sends a new one', async () => {
  await arden.post('/social/friend', { iUser: HOLLIS });
  await hollis.remove('/social/friend?decline=1', { iUser: ARDEN });
  expect(await list(hollis, '/my/friend_requests')).not.toContain(ARDEN);
  expect(await profile(hollis, ARDEN)).toMatchObject({ iBuddyDeclined: 1 });

  await hollis.post('/social/friend', { iUser: ARDEN });
  expect(await list(hollis, '/my/friends')).not.toContain(ARDEN);
  expect(await list(arden, '/my/friend_requests')).toEqual([HOLLIS]);
  await arden.post('/social/friend', { iUser: HOLLIS });
  expect(await list(hollis, '/my/friends')).toContain(ARDEN);
});

test('shows the activity of followed members until they are ignored', async () => {
  const purchase = { ObjectType: 'Purchase', iWine: 142020, Quantity: 2, TransactDate: '2025-06-14T00:00:00' };
  await arden.put('/settings/privacy', {
    acceptComments: 10,
    profileDisplay: 10,
    browseable: 10,
    realName: 0,
    hideBottleCount: 0,
  });
  await buy(arden);
  await hollis.post('/social/friend', { iUser: ARDEN });
  await arden.post('/social/friend', { iUser: HOLLIS });
  expect((await feed(hollis)).map(({ iUser }) => iUser)).not.toContain(ARDEN);

  await hollis.post('/social/fan', { iUser: ARDEN });
  expect(await list(arden, '/my/followers')).toEqual([HOLLIS]);
  expect(await profile(hollis, ARDEN)).toMatchObject({ iFavorite: 1, Fans: 1 });
  expect((await feed(hollis)).find(({ iUser }) => iUser === ARDEN)).toMatchObject({ Actions: [purchase] });

  const taste = { iSize: 4, consumptionType: 6, consumptionDate: '2025-06-15' };
  await arden.post('/bottles/wine/202021/consume', taste);
  expect((await feed(hollis)).find(({ iUser }) => iUser === ARDEN)).toMatchObject({
    Actions: [{ ObjectType: 'Consumed', iWine: 202021 }, purchase],
  });

  await hollis.post('/social/ignore', { iUser: ARDEN });
  expect(await profile(hollis, ARDEN)).toMatchObject({ iFavorite: 0, iIgnore: 1, Fans: 0, Buddies: 1 });
  expect((await feed(hollis)).map(({ iUser }) => iUser)).not.toContain(ARDEN);

  await hollis.remove('/social/ignore', { iUser: ARDEN });
  expect(await list(hollis, '/my/following')).not.toContain(ARDEN);
});
