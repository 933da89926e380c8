/** Headers that the app sends wherever the system lets it set them. */
export type RequestHeaders = Record<string, string>;
