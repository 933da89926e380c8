import type { ActivityAction } from '@/api/records/activity';
import { ACTIVITY_POSTS } from '@/constants/activity';
import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { cutToDay } from '@/utils/isoDates';

import type { Viewer } from '../http/api';
import type { Bottle, Member } from '../store/records';
import { findNote } from './notes';
import { bottlesOfMember } from './ownedBottles';
import { hasAccess } from './relations';
import { findWine, sortForm, wineIdentity } from './wineIdentity';

export type Period = { beginDate: string; endDate: string };

/** `endDate` is exclusive, because feeds request one period after the other. */
export const isWithin = ({ beginDate, endDate }: Period, date: string | undefined): date is string =>
  date !== undefined && beginDate <= date && date.slice(0, endDate.length) < endDate;

const atMidnight = (date: string) => `${cutToDay(date)}T00:00:00`;

const { HAD_A_TASTE, DRANK_FROM_FRIENDS_CELLAR } = ConsumptionTypeKey;

/** Someone else's bottle: the member hasn't bought it. */
const wasTasted = ({ iConsumptionType }: Bottle) =>
  iConsumptionType === HAD_A_TASTE || iConsumptionType === DRANK_FROM_FRIENDS_CELLAR;

/** The member's activity in the period, newest first. Includes bottles only if the viewer may browse the cellar. */
export function actionsOf(viewer: Viewer, member: Member, period: Period): ActivityAction[] {
  const { store } = viewer;
  const { iUser } = member;

  function describe(iWine: number, TransactDate: string, Quantity = 1) {
    const { Wine, Vintage, Locale = '' } = wineIdentity(store, findWine(store, iWine));
    return { TransactDate, iWine, Vintage, Wine, SortWine: sortForm(Wine), Locale, Quantity };
  }

  const isOpen = hasAccess(store, member, 'Browseable', viewer.iUser);
  const purchases = (isOpen ? store.purchases.where('iUser', iUser) : [])
    .filter(({ PurchaseDate }) => isWithin(period, PurchaseDate))
    .map((purchase) => ({ ...purchase, bottles: store.bottles.where('iPurchase', purchase.iPurchase) }))
    .filter(({ bottles }) => !bottles.every(wasTasted))
    .map(({ bottles, iWine, PurchaseDate = '' }) => ({
      ObjectType: ACTIVITY_POSTS.PURCHASE,
      ...describe(iWine, atMidnight(PurchaseDate), bottles.length),
    }));
  const consumed = (isOpen ? bottlesOfMember(store, iUser) : [])
    .filter(({ bottle }) => bottle.BottleState === BottleState.CONSUMED && isWithin(period, bottle.ConsumptionDate))
    .map(({ bottle, purchase }) => ({
      ObjectType: ACTIVITY_POSTS.CONSUMED,
      ...describe(purchase.iWine, atMidnight(bottle.ConsumptionDate ?? '')),
      iConsumed: bottle.iBottle,
    }));
  const comments = store.comments
    .where('iUser', iUser)
    .filter(({ PostedDate }) => isWithin(period, PostedDate))
    .map(({ iComment, iNote, Comment, PostedDate }) => {
      const { iWine, Rating } = findNote(store, iNote);
      return { ObjectType: ACTIVITY_POSTS.COMMENT, ...describe(iWine, PostedDate), iComment, Comment, iNote, Rating };
    });
  const notes = store.notes
    .where('iUser', iUser)
    .filter(({ TastingDate }) => isWithin(period, TastingDate))
    .map(({ iNote, iWine, Rating, TastingNotes, TastingDate = '', votes }) => ({
      ObjectType: ACTIVITY_POSTS.NOTE,
      ...describe(iWine, atMidnight(TastingDate)),
      iNote,
      Rating,
      TastingNotes,
      TastingDate,
      Helpful: votes.includes(viewer.iUser),
    }));
  return [...purchases, ...consumed, ...comments, ...notes].sort((one, other) =>
    one.TransactDate < other.TransactDate ? 1 : -1,
  );
}
