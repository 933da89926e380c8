/** The properties of one event. Components that can be pressed or shown may carry one. */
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

/** For properties from an address, in which anything can stand: those that are turned into other words must be texts. */
export const isAnalyticsMeta = (properties: AnalyticsMeta) =>
  TEXTS.every((name) => properties[name] === undefined || typeof properties[name] === 'string');
