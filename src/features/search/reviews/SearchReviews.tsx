/** The reviews that are found for the text of the search. */
export const SearchReviews = () => null;
