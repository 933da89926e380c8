export const CollectionSizeSetting = {
  NONE: 'No collection',
  UP_TO_99: '1-99',
  BETWEEN_100_TO_249: '100-249',
  BETWEEN_250_TO_499: '250-499',
  BETWEEN_500_TO_999: '500-999',
  BETWEEN_1000_TO_2499: '1000-2499',
  OVER_2500: '2500+',
} as const;
export type CollectionSizeSetting = (typeof CollectionSizeSetting)[keyof typeof CollectionSizeSetting];

export const UserIntentionSetting = {
  MANAGE_CELLAR: 'Manage cellar',
  CHOOSE_WINE: 'Choose wine',
  RECORD_TASTING_NOTES: 'Record tasting notes',
  DISCOVER_WINES: 'Discover wines',
  BUILD_COMMUNITY: 'Build community',
} as const;
export type UserIntentionSetting = (typeof UserIntentionSetting)[keyof typeof UserIntentionSetting];
