/** What the input stories hand to their fields as the screen's name. */
export const routeName = 'XXX-Storybook-XXX';
