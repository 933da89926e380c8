/** Ids by which UI automation finds screens and controls. Never change a value, even if its name suggests another. */

// Tabs
export const testHomeTab = 'home-tab';
export const testSearchTab = 'search-tab';
export const testCollectionTab = 'collection-tab';
export const testActivityTab = 'activity-tab';
export const testProfileTab = 'profile-tab';

// Signed out
export const testPortalScreen = 'portal-screen';
export const testSignInScreen = 'signin-screen';
export const testAuthBackButton = 'auth-back-button';
export const testForgotPasswordBackButton = 'forgot-password-back-button';
export const testCreateAccountButton = 'create-account-button';

// Inputs
export const testBiographyInput = 'biography-input';
export const testCityInput = 'city-input';
export const testCountryInput = 'country-input';
export const testDreamWineInput = 'dream-wine-input';
export const testFavoriteRegionInput = 'favorite-region-input';
export const testProvinceInput = 'province-input';
export const testEmailInput = 'email-input';
export const testForgotPasswordEmailInput = 'forgot-password-email-input';
export const testPasswordInput = 'password-input';
export const testSearchInput = 'search-input';
export const testFirstNameInput = 'first-name-input';
export const testLastNameInput = 'last-name-input';
export const testBottleStatusInput = 'bottle-status-input';
export const testVintageInput = 'vintage-input';
export const testAddVintageInput = 'add-vintage-input';
export const testRangeMinInput = 'range-min-input';
export const testRangeMaxInput = 'range-max-input';
export const testStartDateInput = 'start-purchase-date-input';
export const testEndDateInput = 'end-purchase-date-input';
export const testDrinkingWindowStartInput = 'drinking-window-start-input';
export const testDrinkingWindowEndInput = 'drinking-window-end-input';
export const testPrivateNoteInput = 'private-note-input';
export const testPurchaseNoteInput = 'purchase-note-input';
export const testBottleCostInput = 'bottle-cost-input';
export const testReviewRatingInput = 'review-rating-input';
export const testReviewNoteInput = 'review-note-input';
export const testCommentInput = 'comment-input';
export const testStoreInput = 'store-input';
export const testBottleLocationInput = 'bottle-location-input';
export const testBottleBinInput = 'bottle-bin-input';
export const testBottleSelectionInput = 'bottle-selection-input';
export const testConsumptionNoteInput = 'consumption-note-input';
export const testBottleNoteInput = 'bottle-note-input';
export const testPurchaseDateInputId = 'purchase-date';
export const testDeliveryDateInputId = 'delivery-date-input';

// Buttons
export const testPurchaseNoteInputButton = 'purchase-note-input-button';
export const testViewActionQueueButton = 'view-action-queue-button';
export const testAddToQueueButton = 'add-to-queue-button';
export const testAddBottlesToQueueButton = 'add-bottles-to-queue-button';
export const testAddBottlesActionButton = 'add-bottles-action-button';
export const testModalScreenHeaderXButton = 'modal-screen-header-x-button';
export const testEditProfileButton = 'edit-profile-button';
export const testStickyFormSubmitButton = 'sticky-form-submit-button';
export const testShowCellarSearchButton = 'show-cellar-search-button';
export const testCellarFiltersButton = 'cellar-filters-button';
export const testViewInCellarButton = 'view-in-cellar-button';
export const testViewConsumedButton = 'view-consumed-button';
export const testViewPendingButton = 'view-pending-button';
export const testViewPurchasedButton = 'view-purchased-button';
export const testViewDrinkabilityButton = 'view-drinkability-button';
export const testBottomSheetFooterButton = 'bottom-sheet-footer-button';
export const testReadMoreButton = 'read-more-button';
export const testContinueButton = 'continue-button';
export const testSignInButton = 'signin-button';
export const testSubmitButton = 'submit-button';
export const testSettingsButton = 'settings-button';
export const testConfirmButton = 'confirm-button';
export const testCancelButton = 'cancel-button';
export const testSaveButton = 'confirm-button';
export const testSignoutButton = 'signout-button';
export const testFooterPrimaryButton = 'footer-primary-button';
export const testFooterSecondaryButton = 'footer-secondary-button';
export const testBulkImportReviewDone = 'bulk-import-review-done';
export const testDeleteBulkImportButton = 'delete-bulk-import-button';
export const testForgotPasswordButton = 'forgot-password-button';
export const testConsumeBottlesButton = 'consume-bottles-button';
export const testConsumeBottlesSubmitButton = 'consume-bottles-submit-button';
export const testConsumeBottlesAddToQueueButton = 'consume-bottles-add-to-queue-button';
export const testScreenHeaderBackButton = 'screen-header-back-button';
export const testDeleteBottleButton = 'delete-bottle-button';
export const testAddBotlesButton = 'add-bottles-button';
export const testWineActionAddReviewButton = 'wine-action-add-review-button';
export const testWineActionConsumeButton = 'wine-action-consume-button';
export const testWineActionRelocateButton = 'wine-action-relocate-button';
export const testWineActionAddBottlesButton = 'wine-action-add-bottles-button';
export const testWineActionWhereToBuyButton = 'wine-action-where-to-buy-button';
export const testWineActionUndrinkButton = 'wine-action-undrink-button';
export const testWineActionAcceptDeliveryButton = 'wine-action-accept-delivery-button';
export const testWineActionViewDetailsButton = 'wine-action-view-details-button';
export const testWineActionViewMyBottlesButton = 'wine-action-view-my-bottles-button';
export const testWineActionRelocateUndrinkButton = 'wine-action-relocate-undrink-button';
export const testWineActionAddNewVintageButton = 'wine-action-add-new-vintage-button';
export const testWineActionEditButton = 'wine-action-edit-button';
export const testWineActionDeleteButton = 'wine-action-delete-button';
export const testNavigateToDrinkingWindowButton = 'navigate-to-drinking-window-button';
export const testNavigateToWineValuationButton = 'navigate-to-wine-valuation-button';
export const testNavigateToPrivateNoteButton = 'navigate-to-private-note-button';
export const testPrivateNoteSubmitButton = 'private-note-submit-button';
export const testNavigateToPurchaseButton = 'navigate-to-purchase-button';
export const testAddReviewButton = 'add-review-button';
export const testMyNotesChipButton = 'my-notes-chip-button';
export const testCommunityNotesChipButton = 'community-notes-chip-button';
export const testTastingNoteActionMenuButton = 'tasting-note-action-menu-button';
export const testActionMenuEditNoteButton = 'action-menu-edit-note-button';
export const testActionMenuDeleteNoteButton = 'action-menu-delete-note-button';
export const testNavigateToReviewsButton = 'navigate-to-reviews-button';
export const testOpenCommentsButton = 'open-comments-button';
export const testAddCommentButton = 'add-comment-button';
export const testDatePickerCancelButton = 'date-picker-cancel-button';
export const testDatePickerConfirmButton = 'date-picker-apply-button';
export const testMyBottlesCardButton = 'my-bottles-card-button';
export const testActionSearchWineCardButton = 'action-search-wine-card-button';
export const testYearButton = 'btn-year';
export const testMonthButton = 'btn-month';
export const testPrevButton = 'btn-prev';
export const testNextButton = 'btn-next';

// Screens
export const testActionQueueScreen = 'action-queue-screen';
export const testAddBottlesActionSearchScreen = 'add-bottles-action-search-screen';
export const testConsumeBottlesActionSearchScreen = 'consume-bottles-action-search-screen';
export const testRelocateBottlesActionSearchScreen = 'relocate-bottles-action-search-screen';
export const testAcceptDeliveryActionSearchScreen = 'accept-delivery-action-search-screen';
export const testHomeScreen = 'home-screen';
export const testCollectionScreen = 'collection-screen';
export const testForgotPasswordScreen = 'forgot-password-screen';
export const testSettingsScreen = 'settings-screen';
export const testDisplaySettingsScreen = 'display-settings';
export const testNotificationSettingsScreen = 'notification-settings';
export const testPrivacySettingsScreen = 'privacy-settings';
export const testSearchScreen = 'search-screen';
export const testNameStepScreen = 'name-step-screen';
export const testUsernameStepScreen = 'username-step-screen';
export const testBottleDetailsScreen = 'bottle-details-screen';
export const testMyBottlesScreen = 'my-bottles-screen';
export const testAddBottlesScreen = 'add-bottles-screen';
export const testConsumeBottlesScreen = 'consume-bottles-screen';
export const testWineDetailsScreen = 'wine-details-screen';
export const testActivityScreen = 'activity-screen';
export const testMyProfileScreen = 'my-profile-screen';
export const testUserProfileScreen = 'user-profile-screen';
export const testEditProfileScreen = 'edit-profile-screen';
export const testCellarFiltersScreen = 'cellar-filters-screen';
export const testTastingNoteCommentsScreen = 'tasting-note-comments-screen';
export const testEditBottlesScreen = 'edit-bottles-screen';
export const testRelocateBottlesScreen = 'relocate-bottles-screen';
export const testAcceptDeliveryScreen = 'accept-delivery-submit-button';
export const testAddTastingNoteScreen = 'add-tasting-note-screen';
export const testAddVintageScreen = 'add-vintage-screen';

// Lists, scroll views, cards and texts
export const testAddBottlesSearchResults = 'add-bottles-search-results';
export const testVintageTable = 'vintage-table';
export const testWineDetailsScrollview = 'wine-details-scrollview';
export const testWineDetailsTop = 'wine-details-top';
export const testWineDetailsTopName = 'wine-details-top-name';
export const testProfileScrollview = 'profile-scrollview';
export const testEditProfileScrollview = 'edit-profile-scrollview';
export const testUserReviewsScrollView = 'user-reviews-scrollview';
export const testSelectableListItem = 'selectable-list-item';
export const testCollectionWinesSectionList = 'collection-wines-section-list';
export const testTastingNoteCard = 'tasting-note-card';
export const testEmailErrorText = 'email-input-error-text';
export const testMyValuationValueText = 'my-valuation-value-text';
export const testSnackbarSuccessText = 'snackbar-success-text';
export const testSnackbarFailureText = 'snackbar-failure-text';

// Ids with a variable part
export const testMyValuationInput = (bottleSize: string) => `my-valuation-${bottleSize}-input`;
export const testMyBottlesFlowButton = (flow: string) => `my-bottles-${flow}-button`;
export const testWineDetailsTabHeaderButton = (index: number) => `wine-details-tab-header-${index}-button`;
export const testCollectionScopeScreen = (scope: string) => `collection-${scope}-scope-screen`;
export const testFilterLinkItem = (filterKey: string) => `filter-link-item-${filterKey}`;
export const testCollectionWine = (iWine: number) => `collection-wine-${iWine}`;
export const testWineActionMenu = (iWine: number) => `collection-wine-${iWine}-action-menu`;
export const testDismissInput = (inputId: string) => `${inputId}-dismiss`;
export const testActionSearchWineCard = (title: string) => `action-search-wine-${title}`;
export const testLaunchDatePickerButton = (fieldId: string) => `${fieldId}-picker-button`;
export const testDatePickerTextInput = (fieldId: string) => `${fieldId}-input`;
export const testYearSelectButton = (year: number) => String(year);
export const testMonthSelectButton = (monthId: string) => monthId;

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The local day, for example 2024-03-05. */
export const testDateSelectButton = (date: Date) =>
  [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');

// Patterns for families of ids. Bottle rows have `bottle-{state}-{index}-input`.
export const testWineCardActionMenu = /collection-wine-\d+-action-menu/;
export const testPendingBottle = /bottle--1-\d+-input/;
export const testConsumedBottle = /bottle-0-\d+-input/;
export const testInMyCellarBottle = /bottle-1-\d+-input/;
