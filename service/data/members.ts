import { createHash } from 'node:crypto';

import type { FeatureMembership, ProfilePreferences } from '@/api/records/profile';
import type { AlertSettings } from '@/api/records/settings';
import { ENGLISH_LCID } from '@/constants/locale';
import { DrinkabilityFormula, NOT_SPECIFIED, PriceDisplayOptions } from '@/constants/preferences';
import { AcceptComments, Browseable, ProfileDisplay } from '@/constants/privacy';
import { ExperimentalFeatures } from '@/constants/profile';

import { binSort } from '../answers/places';
import { addDays } from '../store/clock';
import type { Member, Relation } from '../store/records';
import type { Store } from '../store/store';

/** The built-in member, whose cellar the starting data is about. */
export const HOLLIS = 101;
export const PASSWORD = 'decanter';

const CROWD = { first: 201, last: 330 };

const PLACEHOLDERS = {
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
    url: 'https://feedback.example.com/insights',
  },
  {
    ...feature(2, ExperimentalFeatures.TOLVANE_SIMILAR, 'Similar wines'),
    description: 'Find wines that resemble one you know.',
  },
  {
    ...feature(3, ExperimentalFeatures.TOLVANE_CELLAR, 'Cellar chat'),
    url: 'https://feedback.example.com/cellar-chat',
  },
  feature(4, ExperimentalFeatures.STREAMLINED_RELOCATE, 'Quicker moves'),
  feature(5, ExperimentalFeatures.STREAMLINED_CONSUME_BOTTLES, 'Quicker consumption'),
  { ...feature(6, ExperimentalFeatures.STREAMLINED_ACCEPT_DELIVERY, 'Quicker deliveries'), isToggleAvailable: false },
];

export type NewMember = Pick<Member, 'iUser' | 'Name' | 'FullName' | 'Email' | 'password' | 'SignedUp'>;

/** A member who has told nothing about themselves yet. */
export const newMember = (given: NewMember): Member => ({
  ...given,
  ...PLACEHOLDERS,
  PWHash: createHash('sha256').update(`${given.iUser}:${given.password}`).digest('hex').slice(0, 32),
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

/** What is special about the members that have a name of their own. */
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
    iUser: 120,
    Name: 'freshcork',
    FullName: 'Fresh Corker',
    ...PLACEHOLDERS,
    isEmailValid: false,
    emailTokens: [{ token: 'verify-freshcork' }, { token: 'verify-old', expired: true }],
  },
];

const HOMES = [
  ['Portland', 'Oregon', 'United States'],
  ['Eugene', 'Oregon', 'United States'],
  ['Vancouver', 'British Columbia', 'Canada'],
  ['Salem', 'Oregon', 'United States'],
  ['Tacoma', 'Washington', 'United States'],
  ['Bend', 'Oregon', 'United States'],
] as const;

function crowdMember(iUser: number): (typeof NAMED)[number] {
  const number = iUser - CROWD.first + 1;
  const [City, Province, Country] = HOMES[number - 1] ?? ['', '', ''];
  return {
    iUser,
    Name: `corkling${String(number).padStart(3, '0')}`,
    FullName: `Corkling ${number}`,
    City,
    Province,
    Country,
    campaign: City && 'near-you',
    Browseable: Browseable.FRIENDS,
    bottleCount: 7 * number,
  };
}

const hasPhoto = (iUser: number) => (iUser >= CROWD.first ? iUser % 2 === 1 : iUser <= 106 || iUser === 110);

/** Each relation that the built-in member can have occurs once. */
const RELATIONS: Relation[] = [
  { from: HOLLIS, to: 102, offersFriendship: true, follows: true },
  { from: 102, to: HOLLIS, offersFriendship: true },
  { from: HOLLIS, to: 103, offersFriendship: true },
  { from: 103, to: HOLLIS, offersFriendship: true },
  { from: HOLLIS, to: 104, follows: true },
  { from: 105, to: HOLLIS, follows: true },
  { from: 106, to: HOLLIS, offersFriendship: true },
  { from: 107, to: HOLLIS, offersFriendship: true },
  { from: HOLLIS, to: 108, offersFriendship: true },
  { from: HOLLIS, to: 109, ignores: true },
  { from: 112, to: HOLLIS, offersFriendship: true },
  { from: HOLLIS, to: 112, declined: true },
  { from: 102, to: 103, offersFriendship: true, follows: true },
  { from: 103, to: 102, offersFriendship: true },
  { from: 102, to: 104, follows: true },
  { from: 104, to: 102, follows: true },
  { from: 201, to: 102, follows: true },
  { from: 202, to: 102, follows: true },
];

export function addMembers({ members, relations, clock }: Store) {
  const today = clock.today();
  const crowd = Array.from({ length: CROWD.last - CROWD.first + 1 }, (_, index) => crowdMember(CROWD.first + index));
  for (const given of [...NAMED, ...crowd]) {
    const { iUser, Name } = given;
    const daysAgo = iUser === HOLLIS ? 2200 : iUser === 120 ? 0 : 300 + ((iUser * 37) % 1700);
    const start = newMember({
      Email: `${Name}@example.com`,
      password: PASSWORD,
      SignedUp: `${addDays(today, -daysAgo)}T08:50:35`,
      ...given,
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
      ...given,
    });
  }
  for (const relation of RELATIONS) relations.put(relation);
}
