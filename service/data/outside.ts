/** Placeholder host of third-party pages: shops, reviews, help. Responses contain a URL that works instead. */
export const OUTSIDE = 'https://outside';
