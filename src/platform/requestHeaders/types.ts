/** Headers that every request of the app carries as far as the system lets it set them. */
export type RequestHeaders = Record<string, string>;
