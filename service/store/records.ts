import type { BulkImportEdit, ImportBatch } from '@/api/records/bulkImport';
import type { InboxMessage } from '@/api/records/inboxMessage';
import type { ProfileTexts } from '@/api/records/member';
import type { FeatureMembership, ProfilePreferences } from '@/api/records/profile';
import type { BinRecord } from '@/api/records/referenceLists';
import type { AlertSettings } from '@/api/records/settings';
import type { ProReview, UPCRecord } from '@/api/records/wine';
import type { BottleSizeKey, BottleState } from '@/constants/bottles';
import type { AcceptComments, Browseable, ProfileDisplay } from '@/constants/privacy';
import type { ProPublicationKey } from '@/constants/reviewSources';

// The service's records. Numbers, lists and texts that can be derived from them are computed for each response.

export type Member = ProfileTexts & {
  iUser: number;
  Name: string;
  FullName: string;
  Email: string;
  password: string;
  isEmailValid: boolean;
  /** "yyyy-MM-ddTHH:mm:ss" */
  SignedUp: string;
  /** Name of the picture below `/photos/`, without extension. */
  photo?: string;
  LCID: number;
  CurrencyCode: string;
  UserIntention: string;
  CollectionSize?: string;
  FrillURL: string;
  Preferences: ProfilePreferences;
  FeatureMemberships: FeatureMembership[];
  AllFeatureFlags: string[];
  Browseable: Browseable;
  ProfileDisplay: ProfileDisplay;
  AcceptComments: AcceptComments;
  fRealName: number;
  fHideBottleCount: number;
  alerts: AlertSettings;
  deviceIds: string[];
  /** Single-use. */
  emailTokens: { token: string; expired?: boolean }[];
  /** Places and stores that the member has ever named. */
  bins: BinRecord[];
  locations: string[];
  stores: string[];
  /** Campaign under which the service recommends the member to others. */
  campaign?: string;
  /** Bottle count of a member who has no records of bottles. */
  bottleCount?: number;
};

/** One member's relation to another. The other direction is a separate record. */
export type Relation = {
  from: number;
  to: number;
  follows?: boolean;
  hasSentRequest?: boolean;
  declined?: boolean;
  ignores?: boolean;
};

/** Fields that all vintages of a wine share. */
export type WineFamily = {
  iMasterFamily: number;
  Wine: string;
  Type?: string;
  Color?: string;
  Producer?: string;
  Varietal?: string;
  MasterVarietal?: string;
  Designation?: string;
  Vineyard?: string;
  Country?: string;
  Region?: string;
  SubRegion?: string;
  Appellation?: string;
};

export type StoredLabel = {
  LabelId: number;
  /** Name of the picture below `/labels/`, without extension. */
  FileName: string;
  iUploadUser: number;
  Vintage?: number;
};

/** A score is a number, or a text such as "17.5/20". */
export type StoredReview = Omit<ProReview, 'ProPublication' | 'Score'> & {
  ProPublication: string;
  Score?: string | number;
};

export type Wine = {
  iWine: number;
  iMasterFamily: number;
  Vintage: number;
  /** Newest upload first. */
  labels: StoredLabel[];
  upcCodes: UPCRecord[];
  reviews: StoredReview[];
  /** The community's drinking window. */
  window?: { BeginConsume: number; EndConsume: number };
  publicationWindows: { key: ProPublicationKey; BeginConsume?: number; EndConsume?: number }[];
  /** Mean values of a 750ml bottle in USD. */
  communityValue?: number;
  auctionValue?: number;
  auctionWineID?: number;
  /** URL of the page with offers; "" if there is no such page any more. */
  offers?: string;
  /** Overrides the scores computed from the drinking window; "none" omits the wine from the drinkability report. */
  drinkability?: number | 'none';
};

export type MemberWine = {
  iUser: number;
  iWine: number;
  likeIt?: boolean;
  privateNote?: string;
  BeginConsume?: number;
  EndConsume?: number;
  values: { iSize: BottleSizeKey; amount: number; currency: string }[];
};

export type Purchase = {
  iPurchase: number;
  iUser: number;
  iWine: number;
  iSize: BottleSizeKey;
  BottleCost?: number;
  BottleCostCurrency?: string;
  PurchaseDate?: string;
  StoreName?: string;
  PurchaseNote?: string;
};

export type Bottle = {
  iBottle: number;
  iPurchase: number;
  BottleState: BottleState;
  Location?: string;
  Bin?: string;
  BottleNote?: string;
  DeliveryDate?: string;
  iConsumptionType?: number;
  ConsumptionDate?: string;
  ConsumptionNote?: string;
  ConsumptionRevenue?: number;
  ConsumptionRevenueCurrency?: string;
};

export type Note = {
  iNote: number;
  iWine: number;
  iUser: number;
  Rating?: number;
  TastingNotes?: string;
  TastingDate?: string;
  Defective: boolean;
  AllowComments: boolean;
  /** The members who found it helpful. */
  votes: number[];
};

export type Comment = {
  iComment: number;
  iNote: number;
  iUser: number;
  Comment: string;
  /** Pacific time. */
  PostedDate: string;
};

/** A label photo that a member searched with. It is matched if it has a wine. */
export type Capture = {
  iCapture: number;
  iUser: number;
  /** Name of the picture below `/labels/`, without extension. */
  photo: string;
  UploadDate: string;
  SelectedResult: string;
  iWine?: number;
};

export type StoredBatch = Omit<ImportBatch, 'ImportCount'> & { iUser: number };

type EditedFields = Omit<BulkImportEdit, 'BottleSize' | 'ConsumptionType'>;

/** The wine's identity is derived from `iWine`. */
export type ImportLine = EditedFields & {
  iUser: number;
  ImportBatchId: string;
  iWine?: number;
  Vintage: number;
  UserWine1: string;
  Quantity: number;
  BottleSize: string;
  ConsumptionType?: string;
  Imported: boolean;
  Reviewed: boolean;
  MappedBottles: number;
  PremapEngine: string;
  PremapScore?: number;
  PremapTopWine?: string;
  /** The import has the wine's id but not its name. */
  hasIdOnly?: boolean;
};

export type Message = InboxMessage & { iUser: number };

export type Conversation = { iAgentConversation: number; iUser: number };

export type Session = { access_token: string; refresh_token: string; iUser: number; expires_at: number };

/** An uploaded picture. Its path is relative to the images' URL: "photos/{name}" or "labels/{name}". */
export type Upload = { path: string; type: string; data: Buffer };
