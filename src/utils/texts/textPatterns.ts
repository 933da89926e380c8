export const HTML_ENTITIES_REGEX = /&(?:#\d+|#x[\da-fA-F]+|\w+);/g;

/** The vintage at the end of a label search, whatever its length; the search adds braces. */
export const LAST_FOUR_CHARACTERS_ARE_DIGITS_REGEX = /[\d{}]+$/;

export const LEADING_ZEROS = /^0+/;
export const LEADING_NUMBERS = /^(\d+)/;

/** The assistant writes its line breaks as a backslash and an "n". */
export const NEW_LINE_BREAKS = /\\n/g;

/** The assistant's wine markers, such as "((iWine 112015))". There is one way to read a text: a long one takes no time. */
export const DOUBLE_PARANTHESES_iWINE = /\(\((?:(?!iWine\s*\d)[^)])*iWine\s*(\d+)[^)]*\)\)/g;
/** The assistant's other remarks, with the space before them. */
export const DOUBLE_PARANTHESES_CONTENT = /\s*\(\(.*?\)\)/g;

/** Parts of a bin's name. Only a start without digits is a part of its own. */
export const SPLIT_ON_LETTERS_AND_NUMBERS = /^\D+|\d+/g;

export const SEARCH_CHARACTERS_REPLACED_BY_SPACES = /[,()‘’'`´-]/g;

/** What surrounds the wine id in a barcode of the service. */
export const QV_WINE_BARCODE = /^W|_[^_]*$/g;

// The web site's hosts, as texts mention them. To learn where an address leads, read the address.
export const QUORVEL_COM_REGEX = /quorvel\.com/i;
export const SUPPORT_QUOERVEL_COM_REGEX = /support\.quorvel\.com/i;

export const REMOVE_FIRST_SLASH = /^\//;

export const NAME_REGEX = /\S+\s\S+/;
export const NUMBERS_ONLY = /\d+/g;
export const WINE_LINK_iWINE = /^wine:\/\/(.+)$/;

// Texts of patterns for whole inputs.
export const DIGITS = '^-?[0-9]\\d*$';
export const POSITIVE_DIGITS = '^[0-9]\\d*$';
export const POSITIVE_DIGITS_MAX_100 = '^[1-9][0-9]?$|^100$';
