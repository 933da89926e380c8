/** Properties of one event, which many components take as `analyticsMeta`. */
export type AnalyticsMeta = {
  /** The event that a pressable sends instead of "press". */
  event?: string;
  category?: string;
  action?: string;
  entity?: string;
  /** A route, with or without a leading "/", or one of `SCREEN_STRINGS`. */
  screen_name?: string;
  label?: string;
  variant?: string;
  container_name?: string;
  component_name?: string;
  iWine?: number | string;
  iUser?: number;
  userCurrentWineCount?: number;
  userCurrentBottleCount?: number;
  userCurrentCellarValue?: number;
  [extra: string]: unknown;
};

const TEXTS = ['event', 'category', 'screen_name', 'container_name'] as const;

/** Validates properties from a URL, which can contain anything: those that get lower-cased must be strings. */
export const isAnalyticsMeta = (properties: AnalyticsMeta) =>
  TEXTS.every((name) => properties[name] === undefined || typeof properties[name] === 'string');
