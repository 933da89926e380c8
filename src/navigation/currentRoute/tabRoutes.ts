const TAB_ROUTES =
  /^(home|landing|scope|search|activityLanding|bulkImportsQueue|inAppMessages?|notificationSettings?|profile)(\/|$)/;

/** Whether the route lies in exactly one of the tabs; "wine/details" and "printableWineList" lie in all. */
export const isInTabs = (routeName: string) => TAB_ROUTES.test(routeName);
