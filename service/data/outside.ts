/** Stands for the address of pages that others keep: shops, reviews, help. Answers name one that opens. */
export const OUTSIDE = 'https://outside';
