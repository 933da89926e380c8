import { fecthMyActivitySocial } from './activity';
import { getContent } from './discovery';
import { mockApi } from './testing/mockApi';

const getFeed = async () =>
  (await fecthMyActivitySocial({ beginDate: '2024-05-01', endDate: '2024-05-11' })).map(({ Name, Actions }) => [
    Name,
    Actions?.map(({ ObjectType, Wine }) => `${ObjectType} ${Wine}`),
  ]);
const getBlock = async () => (await getContent('my/wines/recent')).map(({ Wine, Name }) => Wine ?? Name);

const purchase = { ObjectType: 'Purchase', iWine: 5, Wine: 'Quill' };
const ada = { iUser: 3, Name: 'Ada', Actions: [purchase] };
const wine = { iWine: 5, Wine: 'Quill' };

it.each<[string, () => Promise<unknown>, unknown, unknown]>([
  ['a feed as an object', getFeed, { a: null, b: ada }, [['Ada', ['Purchase Quill']]]],
  ['an empty feed', getFeed, null, []],
  ['a feed of members without actions', getFeed, { a: null, b: null }, []],
  [
    'an object as the type of an action, and a number as the name of a wine',
    getFeed,
    [{ ...ada, Actions: [{ ...purchase, ObjectType: {} }, null, { ...purchase, iWine: '5', Wine: 1884 }] }],
    [['Ada', ['Purchase 1884']]],
  ],
  ['actions as an object, and a number as a member', getFeed, [{ ...ada, Actions: {} }, 5], [['Ada', undefined]]],
  ['a string as a feed', getFeed, 'soon', 'failed'],
  ['a feed of invalid rows only', getFeed, [5], 'failed'],
  [
    'invalid rows among wines and members',
    getBlock,
    [null, 5, { iWine: 6 }, wine, { iUser: '3', Name: 7 }],
    ['Quill', '7'],
  ],
  ['objects as the parts of a wine', getBlock, [{ ...wine, Color: {}, ImageUrl: [] }], ['Quill']],
  ['an empty block', getBlock, null, []],
  ['an object as a block', getBlock, { wines: [wine] }, 'failed'],
])('handles %s', async (_, load, body, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  mockApi(() => ({ status: 200, body }));
  expect(await load().catch(() => 'failed')).toEqual(expected);
});
