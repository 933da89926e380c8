/** The screen name that the input stories pass to their fields. */
export const routeName = 'XXX-Storybook-XXX';
