import { BottleState } from '@/constants/bottles';
import { FLOAT_LAST_ASC, NO_BIN_LABEL } from '@/constants/locations';
import type { ProPublicationKey, ProScoreKey } from '@/constants/reviewSources';

import type { CellarBottle } from '../cellarBottles/cellarBottle';
import type { CollectionScope } from '../scopes';
import { getProDrinkDates, getProScores } from './proReviews';

export type WineLocation = {
  location?: string;
  bin?: string;
  /** Sort key of the bin; bottles without a bin come last. */
  binSort?: string;
  quantity: number;
};

export type ProScores = { [Key in ProScoreKey]?: string | number };
export type ProDrinkDates = { [Key in ProPublicationKey]?: { BeginConsume?: number; EndConsume?: number } };

/**
 * A card of the collection lists: bottles of one wine. Fields in which they may differ come from the first of them.
 * Getters, because Hermes' garbage collector takes long for thousands of cards with copies of these fields.
 */
export class CollectionWine {
  readonly first: CellarBottle;

  constructor(
    /** The values by which the bottles were grouped; unique within a list. */
    readonly itemId: string,
    readonly bottles: readonly CellarBottle[],
    readonly scope: CollectionScope,
    readonly drinkability: number | undefined,
  ) {
    this.first = bottles[0]!;
  }

  get iWine() {
    return this.first.iWine;
  }
  get name() {
    return this.first.wine;
  }
  get sortWine() {
    return this.first.sortWine;
  }
  get vintage() {
    return this.first.vintage;
  }
  get producer() {
    return this.first.producer;
  }
  get type() {
    return this.first.type;
  }
  get color() {
    return this.first.color;
  }
  get category() {
    return this.first.category;
  }
  get country() {
    return this.first.country;
  }
  get region() {
    return this.first.region;
  }
  get subRegion() {
    return this.first.subRegion;
  }
  get appellation() {
    return this.first.appellation;
  }
  get varietal() {
    return this.first.varietal;
  }
  get variety() {
    return this.first.masterVarietal;
  }
  get labelImage() {
    return this.first.imageFileName;
  }
  get bottleState() {
    return this.first.bottleState;
  }
  get size() {
    return this.first.size;
  }
  /** The smallest of all its bottles. Unknown sizes count as the largest. */
  get sortSize() {
    return Math.min(...this.bottles.map(({ sortSize = Infinity }) => sortSize));
  }
  get storeName() {
    return this.first.storeName;
  }
  get purchaseDate() {
    return this.first.purchaseDate;
  }
  get deliveryDate() {
    return this.first.deliveryDate;
  }
  get consumedDate() {
    return this.first.consumptionDate;
  }
  get beginConsume() {
    return this.first.beginConsume;
  }
  get endConsume() {
    return this.first.endConsume;
  }
  get communityScore() {
    return this.first.cScore;
  }
  /** "92" or "88-91" */
  get myScore() {
    return this.first.pScore;
  }
  get cNotes() {
    return this.first.cNotes;
  }
  get proScores() {
    return getProScores(this.first);
  }
  get proDrinkDates() {
    return getProDrinkDates(this.first);
  }
  get quantity() {
    return this.bottles.length;
  }
  /** In the scope "drinkability" without its consumed bottles. */
  get locations(): WineLocation[] {
    const locations: WineLocation[] = [];
    for (const { location, bin, binSort, bottleState } of this.bottles) {
      if (this.scope === 'drinkability' && bottleState === BottleState.CONSUMED) continue;
      // A cleared location or bin may be an empty string.
      const known = locations.find(
        (entry) => (entry.location || '') === (location || '') && (entry.bin || '') === (bin || ''),
      );
      if (known) known.quantity += 1;
      else locations.push({ location, bin, binSort: binSort === NO_BIN_LABEL ? FLOAT_LAST_ASC : binSort, quantity: 1 });
    }
    return locations;
  }
  get value() {
    return this.first.value;
  }
  get price() {
    return this.first.price;
  }
  get currency() {
    return this.first.currency;
  }
}
