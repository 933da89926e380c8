import type { FeatureMembership, ProfilePreferences } from '@/api/records/profile';
import type { AlertSettings } from '@/api/records/settings';
import { ENGLISH_LCID } from '@/constants/locale';
import { DrinkabilityFormula, NOT_SPECIFIED, PriceDisplayOptions } from '@/constants/preferences';
import { AcceptComments, Browseable, ProfileDisplay } from '@/constants/privacy';
import { ExperimentalFeatures } from '@/constants/profile';

import { binSort } from '../responses/places';
import { relation } from '../responses/relations';
import { addDays } from '../store/clock';
import type { Member, Relation } from '../store/records';
import type { Store } from '../store/store';
import { OUTSIDE } from './outside';
import { PEOPLE, personNamed } from './people';

/** The built-in member, whose cellar the starting data is about. */
export const HOLLIS = 101;
export const PASSWORD = 'decanter';

/** Followed by many. */
export const MIRELDA = 102;
/** Has a complete profile, which is hidden from everybody. */
export const VESPER = 110;
/** Shows the cellar, but hides the bottle count. */
export const MARLOW = 113;
/** Hides 300 bottles and their number. */
export const TEODORA = 114;
/** Has written more notes than anybody. */
export const OTTILIE = 115;
/** A friend of the built-in member. Hides the cellar, even from friends. */
export const BRAMWELL = 116;

const CROWD = { first: 201, last: 330 };

/** Texts in a profile until the member enters some. */
export const PLACEHOLDERS = {
  City: 'Your current city',
  Province: 'Your current province',
  Country: 'Your current country',
  Biography: 'Your bio here',
  FavoriteRegion: 'Your favorite region here',
  DreamWine: 'Your dream wine here',
};

const BIOGRAPHY =
  'I started with six bottles under the stairs and a notebook. Thirty years on there is a proper cellar, three ' +
  'notebooks, and a family that knows better than to move a bottle. Mostly Riesling and old Cabernet, some Port for ' +
  'the winter, and whatever friends insist I try. I write down what I taste so that I remember who was at the table. ' +
  'Trades are welcome, and so is advice on what to open next Sunday.';

const preferences: ProfilePreferences = {
  DefaultStorageLocation: NOT_SPECIFIED,
  DefaultStoreName: NOT_SPECIFIED,
  PriceDisplay: PriceDisplayOptions.PRICE_AND_VALUE,
  ShowPrice: true,
  ShowValue: true,
  NoteSortPersonal: 0,
  NoteSortCommunity: 0,
  DrinkabilityFormula: DrinkabilityFormula.Available,
  ShowFABAnimation: 1,
};

const alerts: AlertSettings = {
  wineInsights: true,
  wineInsightsPush: true,
  productTips: true,
  siteNews: true,
  productUpdates: true,
  partnerOffers: false,
  accountUpdatesPush: true,
  friendRequest: true,
  friendRequestPush: true,
  newComment: true,
  newCommentPush: true,
  publicMessage: false,
};

const feature = (iFeatureMembership: number, name: string, displayName: string): FeatureMembership => ({
  iFeatureMembership,
  name,
  displayName,
  isEnabled: true,
  isToggleAvailable: true,
});

const FEATURES: FeatureMembership[] = [
  {
    ...feature(1, ExperimentalFeatures.TOLVANE, 'Wine insights'),
    description: 'Ask about a wine: whether you will like it, and what to eat with it.',
    url: `${OUTSIDE}/feedback/insights`,
  },
  {
    ...feature(2, ExperimentalFeatures.TOLVANE_SIMILAR, 'Similar wines'),
    description: 'Find wines that resemble one you know.',
  },
  {
    ...feature(3, ExperimentalFeatures.TOLVANE_CELLAR, 'Cellar chat'),
    url: `${OUTSIDE}/feedback/cellar-chat`,
  },
  feature(4, ExperimentalFeatures.STREAMLINED_RELOCATE, 'Quicker moves'),
  feature(5, ExperimentalFeatures.STREAMLINED_CONSUME_BOTTLES, 'Quicker consumption'),
  { ...feature(6, ExperimentalFeatures.STREAMLINED_ACCEPT_DELIVERY, 'Quicker deliveries'), isToggleAvailable: false },
];

export type NewMember = Pick<Member, 'iUser' | 'Name' | 'FullName' | 'Email' | 'password' | 'SignedUp'>;

/** A member right after sign-up. */
export const newMember = (fields: NewMember): Member => ({
  ...fields,
  ...PLACEHOLDERS,
  isEmailValid: false,
  LCID: ENGLISH_LCID,
  CurrencyCode: 'USD',
  UserIntention: '',
  FrillURL: '',
  Preferences: preferences,
  FeatureMemberships: [],
  AllFeatureFlags: [],
  Browseable: Browseable.ALL_REGISTERED,
  ProfileDisplay: ProfileDisplay.ALL_REGISTERED,
  AcceptComments: AcceptComments.ALL_REGISTERED,
  fRealName: 0,
  fHideBottleCount: 0,
  alerts,
  deviceIds: [],
  emailTokens: [],
  bins: [],
  locations: [],
  stores: [],
});

const bins = (Location: string, names: string[]) => names.map((Bin) => ({ Bin, Location, BinSort: binSort(Bin) }));

/** Hand-written members, with what differs from the defaults. */
const NAMED: (Pick<Member, 'iUser' | 'Name' | 'FullName'> & Partial<Member>)[] = [
  {
    iUser: HOLLIS,
    Name: 'hollisvane',
    FullName: 'Hollis Vane',
    Email: 'hollis.vane+cellar@example.com',
    City: 'Portland',
    Province: 'Oregon',
    Country: 'United States',
    Biography: BIOGRAPHY,
    FavoriteRegion: 'Mosel',
    DreamWine: '',
    UserIntention: '["Choose wine","Manage cellar"]',
    CollectionSize: '250-499',
    Preferences: {
      ...preferences,
      DefaultStorageLocation: 'Cellar',
      DefaultStoreName: 'Corkwell & Daughters',
      NoteSortPersonal: 1,
      NoteSortCommunity: 1,
    },
    FeatureMemberships: FEATURES,
    AllFeatureFlags: FEATURES.map(({ name }) => name),
    bins: [
      ...bins('Wine fridge', ['2', '10', '11']),
      ...bins('Cellar', ['A1', 'A2', 'B2', 'B10', 'Top shelf']),
      ...bins('Offsite storage', ['A1']),
      { Bin: 'old rack', Location: 'Cellar', BinSort: '' },
    ],
    locations: ['Wine fridge', 'Cellar', 'Offsite storage'],
    stores: ['The Lower Vault', 'Corkwell & Daughters', 'Fernmarket Wines', 'Restaurant', 'Tasted'],
  },
  {
    iUser: 102,
    Name: 'mirelda',
    FullName: 'Mirelda Oakhurst',
    City: 'Seattle',
    Province: 'Washington',
    Country: 'United States',
    Biography: 'Pinot first, questions later.',
    FavoriteRegion: 'Burgundy',
    DreamWine: 'Anything older than me',
  },
  {
    iUser: 103,
    Name: 'odopike',
    FullName: 'Odo Pikestaff',
    City: 'Bristol',
    Country: 'United Kingdom',
    Browseable: Browseable.FRIENDS,
  },
  { iUser: 104, Name: 'sunniva_k', FullName: 'Sunniva Karrow', City: 'Bergen', Country: 'Norway' },
  { iUser: 105, Name: 'terncastle', FullName: 'Tern Castlemaine', City: 'Melbourne', Country: 'Australia' },
  { iUser: 106, Name: 'quillmoor', FullName: 'Quill Moorcroft', City: 'Boise', Province: 'Idaho' },
  { iUser: 107, Name: 'bexholt', FullName: 'Bex Holt' },
  { iUser: 108, Name: 'lorimarsh', FullName: 'Lori Marshbank', City: 'Toronto', Country: 'Canada' },
  { iUser: 109, Name: 'grimwick', FullName: 'Grim Wickham' },
  {
    iUser: 110,
    Name: 'vesperlow',
    FullName: 'Vesper Low',
    City: 'Lisbon',
    Country: 'Portugal',
    Biography:
      'Forty years behind a bar, ten in front of one. I keep the good bottles at my mother’s, who doesn’t know what ' +
      'they cost, and I would like it to stay that way.',
    FavoriteRegion: 'Douro',
    DreamWine: 'The one my father buried under the fig tree',
    ProfileDisplay: ProfileDisplay.NO_ONE,
    Browseable: Browseable.NO_ONE,
  },
  {
    iUser: 111,
    Name: 'ardenfly',
    FullName: 'Arden Flyte',
    City: 'Lyon',
    Country: 'France',
    Browseable: Browseable.FRIENDS,
    fHideBottleCount: 1,
  },
  { iUser: 112, Name: 'pellbrook', FullName: 'Pell Brook' },
  {
    iUser: MARLOW,
    Name: 'marlowfenn',
    FullName: 'Marlow Fenn',
    City: 'Kinsale',
    Country: 'Ireland',
    Biography: 'Have a look around. Don’t count, I stopped years ago.',
    fHideBottleCount: 1,
  },
  {
    iUser: TEODORA,
    Name: 'teodora.vault',
    FullName: 'Teodora Lindqvale',
    City: 'Geneva',
    Country: 'Switzerland',
    FavoriteRegion: 'Piedmont',
    Browseable: Browseable.NO_ONE,
    fHideBottleCount: 1,
  },
  {
    iUser: OTTILIE,
    Name: 'ottilie_tastes',
    FullName: 'Ottilie Ravensmoor',
    City: 'Krems',
    Country: 'Austria',
    Biography: 'Thirty slopes, twenty years of each, tasted twice. My dentist sends his regards.',
    FavoriteRegion: 'Wherever it is steep',
  },
  {
    iUser: BRAMWELL,
    Name: 'bramwell',
    FullName: 'Bramwell Stokesay',
    City: 'Astoria',
    Province: 'Oregon',
    Country: 'United States',
    Biography: 'After the great birthday raid of last spring the cellar is closed. Yes, to you too.',
    Browseable: Browseable.NO_ONE,
  },
  {
    iUser: 120,
    Name: 'freshcork',
    FullName: 'Fresh Corker',
    ...PLACEHOLDERS,
    isEmailValid: false,
    emailTokens: [{ token: 'verify-freshcork' }, { token: 'verify-old', expired: true }],
  },
];

/** One of many members for the search, with little more than a name. */
function crowdMember(iUser: number): (typeof NAMED)[number] {
  const number = iUser - CROWD.first + 1;
  return {
    iUser,
    Name: `corkling${String(number).padStart(3, '0')}`,
    FullName: `Corkling ${number}`,
    Browseable: Browseable.FRIENDS,
    bottleCount: 7 * number,
  };
}

const WITH_PHOTO = [HOLLIS, MIRELDA, 103, 104, 105, 106, VESPER, MARLOW, OTTILIE];

const hasPhoto = (iUser: number) => (iUser >= CROWD.first ? iUser % 2 === 1 : WITH_PHOTO.includes(iUser));

/** Members near the built-in one, who are neither friends nor followed. */
const RECOMMENDED = [
  'wren.on.the.wire',
  'lowtidelou',
  'pennyweather',
  'quietpour',
  'bottlesandbees',
  'sundaymerlot',
  'Ms Pinot',
  'rook&rye',
];

const FRIENDS = [
  'imke_larkholt',
  'MAGNUM MARGE',
  'Désirée à la cave',
  'jorun.v',
  'the-last-bottle-on-the-lower-left-shelf-behind-the-jam',
  'tobiasgrell',
  'Piazza Pia',
  'ענבל מהכרם',
  'hestermoon',
  'Ödön',
  'J',
  'Zoë & Finn',
  'Nan’s Cellar',
  'rosé all may 🌷',
  'ludmila',
];
const FOLLOWED = FRIENDS.slice(0, 5);
const FOLLOWERS = ['corkscrew_kit', 'velvet_tannins', 'brackenandbrie', 'decanterdad', 'OLDVINES', 'madrugada'];

const offer = (from: number, to: number): Relation => ({ from, to, hasSentRequest: true });
const befriend = (one: number, other: number) => [offer(one, other), offer(other, one)];
const follow = (from: number, to: number): Relation => ({ from, to, follows: true });

/** Every kind of relation that the built-in member can have, and some between others. */
const RELATIONS: Relation[] = [
  ...[MIRELDA, 103, BRAMWELL, ...FRIENDS.map(personNamed)].flatMap((friend) => befriend(HOLLIS, friend)),
  ...[MIRELDA, 104, ...FOLLOWED.map(personNamed)].map((followed) => follow(HOLLIS, followed)),
  ...[105, ...FOLLOWERS.map(personNamed)].map((follower) => follow(follower, HOLLIS)),
  follow(HOLLIS, personNamed('madrugada')),
  ...[106, 107, personNamed('hollowstem')].map((asking) => offer(asking, HOLLIS)),
  offer(HOLLIS, 108),
  { from: HOLLIS, to: 109, ignores: true },
  offer(112, HOLLIS),
  { from: HOLLIS, to: 112, declined: true },
  ...befriend(MIRELDA, 103),
  ...[103, 104].map((followed) => follow(MIRELDA, followed)),
  ...[104, ...PEOPLE.slice(0, 28).map(({ iUser }) => iUser), 201, 202].map((fan) => follow(fan, MIRELDA)),
  ...PEOPLE.slice(20, 24).flatMap(({ iUser }) => befriend(VESPER, iUser)),
  ...PEOPLE.slice(18, 30).flatMap(({ iUser }) => [follow(iUser, VESPER), follow(iUser, OTTILIE)]),
  ...PEOPLE.flatMap(({ iUser }, index) =>
    PEOPLE.slice(index + 1, index + 1 + (index % 5)).flatMap((other) => [
      ...befriend(iUser, other.iUser),
      follow(iUser, other.iUser),
    ]),
  ),
];

export function addMembers(store: Store) {
  const { members, relations, clock } = store;
  const recommended = new Set(RECOMMENDED.map(personNamed));
  const today = clock.today();
  const crowd = Array.from({ length: CROWD.last - CROWD.first + 1 }, (_, index) => crowdMember(CROWD.first + index));
  for (const fields of [...NAMED, ...PEOPLE, ...crowd]) {
    const { iUser, Name } = fields;
    const daysAgo = iUser === HOLLIS ? 2200 : iUser === 120 ? 0 : 300 + ((iUser * 37) % 1700);
    const start = newMember({
      Email: `${Name}@example.com`,
      password: PASSWORD,
      SignedUp: `${addDays(today, -daysAgo)}T08:50:35`,
      ...fields,
    });
    members.put({
      ...start,
      City: '',
      Province: '',
      Country: '',
      Biography: '',
      FavoriteRegion: '',
      DreamWine: '',
      isEmailValid: true,
      UserIntention: iUser === 120 ? '' : '[]',
      photo: hasPhoto(iUser) ? `member-${iUser}` : undefined,
      campaign: recommended.has(iUser) ? 'near-you' : undefined,
      ...fields,
    });
  }
  for (const fields of RELATIONS) relations.put({ ...relation(store, fields.from, fields.to), ...fields });
}
