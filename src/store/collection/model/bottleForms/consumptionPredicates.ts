import { ConsumptionTypeKey } from '@/constants/bottles';

type Consumption = { iConsumptionType?: number };

const isOneOf =
  (...types: number[]) =>
  ({ iConsumptionType }: Consumption) =>
    iConsumptionType !== undefined && types.includes(iConsumptionType);

const {
  DRANK_FROM_CELLAR,
  RESTAURANT_PURCHASE,
  SOLD_OR_TRADED,
  SPOILED_AND_RETURNED,
  HAD_A_TASTE,
  SPOILED_NOT_RETURNED,
  DRANK_FROM_FRIENDS_CELLAR,
  USED_FOR_COOKING,
  BROUGHT_TO_TASTING,
} = ConsumptionTypeKey;

/** The bottle was never in the member's cellar: the service creates it as consumed. */
export const checkIfIsNotMyBottleConsumptionType = isOneOf(RESTAURANT_PURCHASE, HAD_A_TASTE, DRANK_FROM_FRIENDS_CELLAR);
export const checkIfIsMoneyGatheredConsumptionType = isOneOf(SOLD_OR_TRADED);
export const checkIfIsPriceAndCurrencyConsumptionType = isOneOf(RESTAURANT_PURCHASE);
export const checkIfIsPurchaseNoteConsumptionType = isOneOf(RESTAURANT_PURCHASE);
export const checkIfIsConsumptionNoteConsumptionType = (consumption: Consumption) =>
  !checkIfIsMoneyGatheredConsumptionType(consumption);

/** After these, the app asks what the member thought of the wine. */
export const checkIfTastedConsumptionType = isOneOf(
  DRANK_FROM_CELLAR,
  RESTAURANT_PURCHASE,
  SPOILED_AND_RETURNED,
  HAD_A_TASTE,
  SPOILED_NOT_RETURNED,
  DRANK_FROM_FRIENDS_CELLAR,
  USED_FOR_COOKING,
  BROUGHT_TO_TASTING,
);
