import type { ActivityPost } from '@/constants/activity';

import type { ShortWineIdentity } from './identity';

/** What a member did with a wine. The last fields depend on `ObjectType`. */
export type ActivityAction = {
  ObjectType: ActivityPost;
  /** Without a zone. */
  TransactDate: string;
  iWine: number;
  Vintage: number;
  Wine: string;
  SortWine: string;
  Locale: string;
  Quantity: number;
  iConsumed?: number;
  iComment?: number;
  Comment?: string;
  iNote?: number;
  Rating?: number;
  TastingNotes?: string;
  TastingDate?: string;
  Helpful?: boolean;
};

/** Entry of POST `/my/activity/social`: a member and what they did. */
export type ActingMember = {
  iUser: number;
  Name: string;
  ProfilePhotoUrl: string | null;
  iProfilePhoto?: number;
  ImageFileName?: string;
  ImageWidth?: number;
  ImageHeight?: number;
  Actions?: ActivityAction[];
};

export type RecommendedWine = ShortWineIdentity & {
  CScore?: number;
  ImageUrl?: string;
  ThumbnailUrl?: string;
  /** May be empty. */
  Campaign?: string;
};
