/** The wines that are found for the text of the search. */
export const SearchWines = () => null;
