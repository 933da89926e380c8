export const PriceDisplayOptions = {
  HIDE: 0,
  PRICE_ONLY: 5,
  VALUE_ONLY: 10,
  PRICE_AND_VALUE: 20,
} as const;
export type PriceDisplayOptions = (typeof PriceDisplayOptions)[keyof typeof PriceDisplayOptions];

/** The figure in the cellar summary. */
export const CellarPriceDisplayMode = {
  VALUE: 'Show Value',
  COST: 'Show Cost',
  HIDDEN: 'Hide Data',
} as const;
export type CellarPriceDisplayMode = (typeof CellarPriceDisplayMode)[keyof typeof CellarPriceDisplayMode];

/** How the service ranks bottles to drink now. Each key is also a field of the drinkability report's rows. */
export const DrinkabilityFormula = {
  Available: 0,
  Linear: 1,
  Bell: 2,
  Early: 3,
  Late: 4,
  Fast: 5,
  TwinPeak: 6,
  Simple: 7,
} as const;
export type DrinkabilityFormula = (typeof DrinkabilityFormula)[keyof typeof DrinkabilityFormula];
export type DrinkabilityFormulaName = keyof typeof DrinkabilityFormula;

/** Default store or storage location of a member who chose none. */
export const NOT_SPECIFIED = 'Not Specified';
