/** Screens that belong to a single tab. */
export const TAB_SCREENS = {
  // Activity tab
  ACTIVITY_FEED: 'activityLanding',

  // Collection tab
  CELLAR_LANDING: 'landing',
  CELLAR_SCOPE: 'scope',

  // Home tab
  BULK_IMPORTS_QUEUE: 'bulkImportsQueue',
  HOME: 'home',
  IN_APP_MESSAGE: 'inAppMessage',
  IN_APP_MESSAGES: 'inAppMessages',
  HOME_NOTIFICATION_SETTING: 'notificationSetting',
  HOME_NOTIFICATION_SETTINGS: 'notificationSettings',

  // Profile tab
  ACCOUNT_SETTINGS: 'profile/accountSettings',
  BETA_FEATURES: 'profile/betaFeatures',
  CONTACT_US: 'profile/contactUs',
  DISPLAY_SETTINGS: 'profile/displaySettings',
  EDIT_PROFILE: 'profile/editProfile',
  CHANGE_PROFILE_IMAGE: 'profile/editProfileImage',
  LICENSES: 'profile/licenses',
  MY_PROFILE: 'profile/my',
  MY_ACTIVITIES: 'profile/myActivities',
  MY_CHARTS: 'profile/myCharts',
  NOTIFICATION_SETTING: 'profile/notificationSetting',
  NOTIFICATION_SETTINGS: 'profile/notificationSettings',
  PRIVACY_SETTINGS: 'profile/privacySettings',
  REQUEST_ACCOUNT_REMOVAL: 'profile/requestAccountRemoval',
  SETTINGS: 'profile/settings',
  MY_SOCIAL: 'profile/social',
  STORYBOOK: 'profile/storybook',

  // Search tab
  SEARCH_SCREEN: 'search',
  VIEW_LABEL_SEARCHES: 'search/labelSearchResults',
} as const;

/** Route names: the path of each route file without groups, `index` and the leading "/". */
export const ROUTES = {
  // Navigators, by the name under which their parent lists them
  HOME_STACK: '(home)',
  CELLAR_STACK: '(collection)',
  SEARCH_STACK: '(search)',
  ACTIVITY_STACK: '(activity)',
  PROFILE_STACK: '(profile)',
  FILTERS_STACK: '(filters)',
  ACTION_STACK: 'action',
  AUTH_STACK: 'auth',

  // Signed out
  ACCOUNT_SETUP: 'auth/accountSetup',
  AUTH_CONTACT_US: 'auth/contactUs',
  CREATE_ACCOUNT: 'auth/createAccount',
  FORGOT_PASSWORD: 'auth/forgotPassword',
  PORTAL: 'auth/portal',
  SIGN_IN: 'auth/signIn',

  // Full-screen pages
  ADD_TASTING_NOTE: 'addTastingNote',
  CELLAR_CHAT: 'cellarChat',
  EDIT_TASTING_NOTE: 'editTastingNote',
  VIEW_IMAGE: 'viewImage',

  ...TAB_SCREENS,

  // In each of the five tabs
  PRINTABLE_LIST: 'printableWineList',
  WINE_DETAILS: 'wine/details',

  // Action queue
  ACCEPT_DELIVERY_ACTION_SEARCH: 'action/acceptDeliveryActionSearch',
  ACTION_QUEUE: 'action/actionQueue',
  ADD_BOTTLES_ACTION_SEARCH: 'action/addBottlesActionSearch',
  CONSUME_BOTTLES_ACTION_SEARCH: 'action/consumeBottlesActionSearch',
  EDIT_CONSUME_QUEUE_BOTTLES: 'action/editConsumeQueueBottles',
  EDIT_QUEUE_ITEMS: 'action/editQueueItems',
  RELOCATE_BOTTLES_ACTION_SEARCH: 'action/relocateBottlesActionSearch',

  // Bottle forms
  ACCEPT_DELIVERY: 'bottles/acceptDelivery',
  ADD_BOTTLES: 'bottles/addBottles',
  BOTTLE_DETAILS: 'bottles/bottleDetails',
  CONSUME_BOTTLES: 'bottles/consumeBottles',
  EDIT_BOTTLES: 'bottles/editBottles',
  EDIT_CONSUMED_BOTTLES: 'bottles/editConsumedBottles',
  EDIT_PURCHASE: 'bottles/editPurchase',
  MY_BOTTLES: 'bottles',
  RELOCATE_BOTTLES: 'bottles/relocateBottles',

  // Bulk-import review
  BULK_IMPORT_REVIEW: 'bulkImport/bulkImportReview',
  EDIT_BULK_IMPORT: 'bulkImport/editBulkImport',

  // Another member
  USER_ACTIVITIES: 'user/activities',
  USER_COLLECTION: 'user/collection',
  USER_PROFILE: 'user/profile',
  USER_SOCIAL: 'user/social',

  // Wine sub-screens
  ABOUT_THIS_WINE: 'wine/aboutThisWine',
  BOTTLE_DETAILS_REDESIGN: 'wine/bottleDetailsRedesign',
  WINE_DETAILS_COMPARE: 'wine/compare',
  COMPARE_VINTAGE: 'wine/compareVintage',
  WINE_DETAILS_REDESIGN: 'wine/detailsRedesign',
  DRINKING_WINDOW: 'wine/drinkingWindow',
  DRINKING_WINDOW_LEGACY: 'wine/drinkingWindowLegacy',
  MY_VALUATION_LEGACY: 'wine/myValuationLegacy',
  PRIVATE_NOTE: 'wine/privateNote',
  WINE_REVIEW_DETAILS: 'wine/reviewDetails',
  TASTING_NOTE_COMMENTS: 'wine/tastingNoteComments',
  VALUATION: 'wine/valuation',
  WINE_PHOTO_GALLERY: 'wine/winePhotoGallery',
  YOUR_ACTIVITY: 'wine/yourActivity',
  YOUR_BOTTLES: 'wine/yourBottles',

  // Filters sheet
  FILTER_BLOCK_BOTTOM_SHEET: 'block',
  CELLAR_FILTERS: 'filters',

  // Bottom sheets
  ACTION_SEARCH_CAMERA: 'actionSearchCamera',
  ADD_VINTAGE: 'addVintage',
  ADD_WINE_IMAGE: 'addWineImageCamera',
  SHEET_PROMPT: 'bottomSheetPrompt',
  EDIT_YOUR_DRINKING_WINDOW_SHEET: 'editYourDrinkingWindowSheet',
  EDIT_YOUR_VALUE_SHEET: 'editYourValueSheet',
  EMAIL_VERIFICATION: 'emailVerification',
  FEEDBACK: 'feedback',
  INSIGHTS: 'insights',
  LEAVE_A_REVIEW_PROMPT_SHEET: 'leaveAReviewPromptSheet',
  PROFILE_IMAGE_CAMERA: 'profileImageCamera',
  REPORT_SUBSHEET: 'reportAnIssue',
  REPORT_ISSUE_CAMERA: 'reportAnIssueCamera',
  SEARCH_CAMERA: 'searchCamera',
  SEARCH_WINE_SHEET: 'searchWineSheet',
  SELECT_VINTAGE_SHEET: 'selectVintageSheet',
  SELECTED_BOTTLES_SHEET: 'selectedBottlesSheet',

  // After drinking a bottle
  CONSUMPTION_NOTE_SHEET: 'consumptionNoteSheet',
  WHAT_DID_YOU_THINK_SHEET: 'whatDidYouThinkSheet',

  // Screen names without a screen: they only appear in analytics data
  EVENT_ACTION: 'eventAction',
  WINE_DETAILS_ABOUT: 'wine/about',
} as const;

export type Route = (typeof ROUTES)[keyof typeof ROUTES];

/** Screens that track their own views, with additional data; the root layout skips them. */
export const ROUTES_WITH_SCREEN_COMPONENT: readonly Route[] = [
  ROUTES.SEARCH_CAMERA,
  ROUTES.ACTION_SEARCH_CAMERA,
  ROUTES.SEARCH_WINE_SHEET,
  ROUTES.INSIGHTS,
  ROUTES.CELLAR_CHAT,
  ROUTES.CREATE_ACCOUNT,
  ROUTES.ACCOUNT_SETUP,
  ROUTES.SELECTED_BOTTLES_SHEET,
  ROUTES.ABOUT_THIS_WINE,
  ROUTES.EDIT_YOUR_VALUE_SHEET,
  ROUTES.EDIT_YOUR_DRINKING_WINDOW_SHEET,
  ROUTES.COMPARE_VINTAGE,
  ROUTES.DRINKING_WINDOW,
];

const routeNames: ReadonlySet<string> = new Set(Object.values(ROUTES));

const tabNames: ReadonlySet<string> = new Set([
  ROUTES.HOME_STACK,
  ROUTES.CELLAR_STACK,
  ROUTES.SEARCH_STACK,
  ROUTES.ACTIVITY_STACK,
  ROUTES.PROFILE_STACK,
]);

export const isRoute = (text: string): text is Route => routeNames.has(text);

export const isTabRoute = (name: string) => tabNames.has(name) || name.startsWith('(tabs)/');
