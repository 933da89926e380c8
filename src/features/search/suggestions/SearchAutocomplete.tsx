/** What the member may be about to search for, while they type. */
export const SearchAutocomplete = () => null;
